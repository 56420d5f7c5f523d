using static Content.Pictures.FairyHouse;

namespace Content.Fairies;

/// <summary>
/// Four flowers that open at a touch. A little fairy hides in one of them. Once the child has found her, she stays.
/// </summary>
public static class HidingFlowers
{
    private const string HIDDEN_FAIRY = "Fairy in a flower";
    private const float BLOOM_Y = -170; // pixels
    private const float LOOK_DELAY = 0.35f; // seconds from the touch until the flower is open, and shows whether she is in it
    private const float OPEN_SECONDS = 1.8f;

    private static readonly Puff _pollen =
        new("Pollen", new(Pollen1, Pollen2, Pollen3) { Count = 1, Size = 0.36f, Speed = 0.4f, Seconds = 1.6f, Fan = 40, Spin = 20 });

    /// <param name="x">Where the first flower stands. The others follow to the right.</param>
    public static void AddHidingFlowers(this Stage room, float x, float y, float spacing)
    {
        (Picture[] Frames, Picture Front)[] looks =
        [
            ([HideCoral1, HideCoral2, HideCoral3, HideCoral4], HideCoralFront),
            ([HideYellow1, HideYellow2, HideYellow3, HideYellow4], HideYellowFront),
            ([HideLilac1, HideLilac2, HideLilac3, HideLilac4], HideLilacFront),
            ([HideBlue1, HideBlue2, HideBlue3, HideBlue4], HideBlueFront),
        ];

        Piece hiddenFairy = room.AddHiddenFairy(x + spacing, y + BLOOM_Y);
        CorvelleTwoEntranceFairy hiding = hiddenFairy.Add<CorvelleTwoEntranceFairy>();
        hiding.fairyGUI = Fittings.ReferenceTo(HIDDEN_FAIRY);
        hiding.clickables = new Clickable[looks.Length];
        for (int i = 0; i < looks.Length; i++)
            hiding.clickables[i] = room.AddFlower(looks[i].Frames, looks[i].Front, x + i * spacing, y, Sounds.FairyHouse.Notes[i]);
    }

    /// <summary>Adds the fairy out of sight. She comes out of whichever flower is drawn by lot.</summary>
    private static Piece AddHiddenFairy(this Stage room, float x, float y)
    {
        Piece hidden = room.Thing("Hidden fairy", x, y).FindableAs(HIDDEN_FAIRY);
        Toy fairy = room.AddFairy(x, y, dress: 3);
        fairy.Transform.SetParent(hidden.Transform);
        fairy.Root.Named("Found fairy").Hidden();
        return hidden;
    }

    /// <returns>
    /// What is tapped by the flower itself whenever it has opened, to look for the fairy. Fingers cannot touch it.
    /// </returns>
    private static Clickable AddFlower(this Stage room, Picture[] frames, Picture front, float x, float y, SoundAsset note)
    {
        Piece flower = room.Stand("Hiding flower", x, y, shadow: 44);
        Piece bloom = flower.Thing("Bloom", 0, BLOOM_Y);
        ActionSpriteAnimator petals = bloom.AddFilm(secondsEach: 0.08f, frames);
        Piece.Wrap(petals.GameObject).MovedTo(Board.Offset(0, -BLOOM_Y));
        Piece frontPetal = bloom.Put(front, 0, -BLOOM_Y);
        bloom.When(petals.animationExecuteEnd).Shows(frontPetal.Hidden());
        bloom.When(petals.animationRevert).Hides(frontPetal);
        bloom.AddPollen();

        Clickable inside = bloom.TouchArea(0, 0, width: 90, height: 90).Clickable;
        inside.clickableCollider.IsEnabled = false;

        Switch open = flower.Switch().Runs(petals);
        open.TurnsOffAfter(OPEN_SECONDS);
        open.TurnedOn.After(LOOK_DELAY).Does(inside.SimulateTap);
        flower.TouchArea(0, -130, width: 110, height: 270).Pressed().Wobbles().Sounds(note).TurnsOn(open);
        return inside;
    }

    /// <summary>Adds pollen, which rises from every flower until the fairy is found. Then each flower sparkles.</summary>
    private static void AddPollen(this Piece bloom)
    {
        ParticleSystemEntity pollen = _pollen.StreamFrom(bloom.Thing("Pollen", 0, -70), perSecond: 0.5f);
        ActionParticleSystemControl rising = pollen.GameObject.AddComponent<ActionParticleSystemControl>();
        rising.isOn = true;
        bloom.When(rising.control.RevertStarted = new()).Puffs(Puff.Sparkles);
    }
}
