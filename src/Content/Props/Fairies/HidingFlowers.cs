using static Content.Pictures.FairyHouse;

namespace Content.Fairies;

/// <summary>
/// Four flowers that open for a moment at a touch. A little fairy hides in one of them, by chance. Once the child has found her, she stays
/// in the room.
/// </summary>
public static class HidingFlowers
{
    private const string HIDDEN_FAIRY = "Fairy in a flower"; // the name by which the component finds the fairy
    private const float BLOOM_Y = -170; // pixels from a flower's foot up to its bloom
    private const float FRAME_SECONDS = 0.08f; // for which each of the four pictures of an opening flower is seen
    private const float SECONDS_TO_OPEN = 0.35f; // just after the last of these pictures
    private const float OPEN_SECONDS = 1.8f;

    private static readonly Puff _pollen =
        new("Pollen",
            new(Pollen1, Pollen2, Pollen3)
            {
                Count = 1,
                Size = 0.36f,
                Speed = 0.4f,
                Seconds = 1.6f,
                SpreadDegrees = 40,
                SpinDegreesPerSecond = 20,
            });

    /// <summary>Adds the four flowers, and the fairy.</summary>
    /// <param name="x">Where the first flower stands. The others follow to the right.</param>
    /// <param name="spacing">Pixels from one flower to the next.</param>
    public static void AddHidingFlowers(this Stage room, float x, float y, float spacing)
    {
        (Picture[] Frames, Picture Front)[] looks =
        [
            ([HideCoral1, HideCoral2, HideCoral3, HideCoral4], HideCoralFront),
            ([HideYellow1, HideYellow2, HideYellow3, HideYellow4], HideYellowFront),
            ([HideLilac1, HideLilac2, HideLilac3, HideLilac4], HideLilacFront),
            ([HideBlue1, HideBlue2, HideBlue3, HideBlue4], HideBlueFront),
        ];

        // The component chooses the flower in which she hides by chance. When the child looks into that flower, the component moves her
        // there. So it doesn't matter where she is added.
        Piece hiddenFairy = room.AddHiddenFairy(x + spacing, y + BLOOM_Y);
        CorvelleTwoEntranceFairy hiding = hiddenFairy.Add<CorvelleTwoEntranceFairy>();
        hiding.fairyGUI = FindableObjects.ReferenceTo(HIDDEN_FAIRY);
        hiding.clickables = new Clickable[looks.Length];
        for (int i = 0; i < looks.Length; i++)
            hiding.clickables[i] = room.AddFlower(looks[i].Frames, looks[i].Front, x + i * spacing, y, Sounds.FairyHouse.MushroomNotes[i]);
    }

    /// <summary>Adds the fairy, who is switched off until she is found.</summary>
    /// <returns>The part that contains her. It is always switched on, so that the component on it works.</returns>
    private static Piece AddHiddenFairy(this Stage room, float x, float y)
    {
        Piece hidden = room.AddGroup("Hidden fairy", x, y).FindableAs(HIDDEN_FAIRY);
        Toy fairy = room.AddFairy(x, y, dress: 3);
        fairy.Transform.SetParent(hidden.Transform);
        fairy.Root.Named("Found fairy").Hidden();
        return hidden;
    }

    /// <summary>Adds a flower that is closed until a finger touches it.</summary>
    /// <returns>
    /// The inside of the flower. Fingers can't touch it: the flower itself taps it when it has opened, and the component that hides the
    /// fairy then looks whether she is in there.
    /// </returns>
    private static Clickable AddFlower(this Stage room, Picture[] frames, Picture front, float x, float y, SoundAsset note)
    {
        Piece flower = room.AddFurniture("Hiding flower", x, y, shadowRadius: 44);
        Piece bloom = flower.AddGroup("Bloom", 0, BLOOM_Y);

        // The pictures have their pivot at the flower's foot.
        const float FOOT_Y = -BLOOM_Y; // from the bloom
        ActionSpriteAnimator petals = bloom.AddAnimatedPicture(FRAME_SECONDS, frames);
        Piece.Wrap(petals.GameObject).MovedTo(Board.Offset(0, FOOT_Y));
        Piece frontPetal = bloom.Put(front, 0, FOOT_Y);
        bloom.When(petals.animationExecuteEnd).Shows(frontPetal.Hidden());
        bloom.When(petals.animationRevert).Hides(frontPetal);
        bloom.AddPollen();

        Clickable inside = bloom.TouchArea(0, 0, width: 90, height: 90).Clickable;
        inside.clickableCollider.IsEnabled = false; // only the call of SimulateTap below taps it

        Switch open = flower.AddSwitch().Runs(petals);
        open.TurnsOffAfter(OPEN_SECONDS);
        open.TurnedOn.After(SECONDS_TO_OPEN).Does(inside.SimulateTap);
        flower.TouchArea(0, -130, width: 110, height: 270).Pressed().Wobbles().Sounds(note).TurnsOn(open);
        return inside;
    }

    /// <summary>
    /// Adds pollen, which rises from the flower until the fairy is found. The component that hides her then looks for the pollen's action
    /// below the inside of each flower, and reverts it. At this, the flower sparkles.
    /// </summary>
    private static void AddPollen(this Piece bloom)
    {
        ParticleSystemEntity pollen = _pollen.StreamFrom(bloom.AddGroup("Pollen", 0, -70), perSecond: 0.5f);
        ActionParticleSystemControl rising = pollen.GameObject.AddComponent<ActionParticleSystemControl>();
        rising.isOn = true;
        FrameworkEvent fairyIsFound = new();
        rising.control.RevertStarted = fairyIsFound;
        bloom.When(fairyIsFound).Puffs(Puff.Sparkles);
    }
}
