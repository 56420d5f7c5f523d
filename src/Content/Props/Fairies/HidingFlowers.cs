using static Content.Pictures.FairyHouse;

namespace Content.Fairies;

/// <summary>Flowers that open at a touch. A little fairy hides in one of them; once she is found, she stays with the child.</summary>
public static class HidingFlowers
{
    private const string HIDDEN = "Fairy in a flower";
    private const float BLOOM = -170; // pixels
    private const float OPENS_AT = 0.08f; // seconds
    private const float LOOKS_OUT_AFTER = 0.35f; // seconds
    private const float STAYS_OPEN = 1.8f; // seconds

    private static readonly Puff _pollen =
        new("Pollen", new(Pollen1, Pollen2, Pollen3) { Count = 1, Size = 0.36f, Speed = 0.4f, Seconds = 1.6f, Fan = 40, Spin = 20 });

    /// <param name="x">The first of them.</param>
    public static void AddHidingFlowers(this Stage room, float x, float y, float spacing)
    {
        (Picture[] Frames, Picture Front)[] looks =
        [
            ([HideCoral1, HideCoral2, HideCoral3, HideCoral4], HideCoralFront),
            ([HideYellow1, HideYellow2, HideYellow3, HideYellow4], HideYellowFront),
            ([HideLilac1, HideLilac2, HideLilac3, HideLilac4], HideLilacFront),
            ([HideBlue1, HideBlue2, HideBlue3, HideBlue4], HideBlueFront),
        ];

        Piece hidden = room.Thing("Hidden fairy", x + spacing, y + BLOOM).Marked(HIDDEN);
        Toy fairy = room.Fairy(x + spacing, y + BLOOM, dress: 3);
        fairy.Transform.SetParent(hidden.Transform);
        fairy.Root.Named("Found fairy").Hidden();

        CorvelleTwoEntranceFairy hiding = hidden.Add<CorvelleTwoEntranceFairy>();
        hiding.fairyGUI = Fittings.ReferenceTo(HIDDEN);
        hiding.clickables =
        [
            .. looks.Select((look, i) => room.AddFlower(look.Frames, look.Front, x + i * spacing, y, Sounds.FairyHouse.Notes[i])),
        ];
    }

    /// <summary>Gives its bloom. No finger finds that, for she comes out only once it is open.</summary>
    private static Clickable AddFlower(this Stage room, Picture[] frames, Picture front, float x, float y, SoundAsset note)
    {
        Piece flower = room.Stand("Hiding flower", x, y, shadow: 44);
        Piece bloom = flower.Thing("Bloom", 0, BLOOM);
        ActionSpriteAnimator petals = bloom.AddFilm(OPENS_AT, frames);
        Piece.Of(petals.GameObject).MovedTo(Board.Offset(0, -BLOOM));
        Piece nearest = bloom.Put(front, 0, -BLOOM);
        bloom.When(petals.animationExecuteEnd).Shows(nearest.Hidden());
        bloom.When(petals.animationRevert).Hides(nearest);

        ParticleSystemEntity pollen = _pollen.StreamFrom(bloom.Thing("Pollen", 0, -70), perSecond: 0.5f);
        ActionParticleSystemControl scent = pollen.GameObject.AddComponent<ActionParticleSystemControl>();
        scent.isOn = true;
        bloom.When(scent.control.RevertStarted = new()).Puffs(Puff.Sparkles); // she was found in one of them

        Clickable inside = bloom.TouchArea(0, 0, 90, 90).Clickable;
        inside.clickableCollider.IsEnabled = false;

        Switch isOpen = flower.Switch().Runs(petals);
        isOpen.Lasts(STAYS_OPEN);
        isOpen.TurnedOn.After(LOOKS_OUT_AFTER).Does(inside.SimulateTap);
        flower.TouchArea(0, -130, 110, 270).Pressed().Wobbles().Sounds(note).TurnsOn(isOpen);
        return inside;
    }
}
