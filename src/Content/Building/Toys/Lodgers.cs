namespace Content;

/// <summary>Makes toys in which a small animal hides, such as a present or a hat.</summary>
public static class Lodgers
{
    internal const float SECONDS_TO_LOOK_OUT = 3; // seconds for which an animal looks out: long enough for small hands to catch it

    private const float HIDDEN_PART = 10; // pixels of the animal that stay inside while it looks out
    private const float RISE_BEYOND_HEIGHT = 14; // the least, in pixels, so that all of the animal comes out

    /// <summary>
    /// Hides an animal in this toy. It looks out of the top at a tap, or when a magic wand is held over the toy. A finger can then take it.
    /// Otherwise, it soon goes back.
    /// </summary>
    /// <param name="height">Height of the animal in pixels.</param>
    /// <param name="y">The y of its foot while it is inside, from the toy's pivot.</param>
    public static Toy HidesAnimal(this Toy toy, Picture look, SoundAsset voice, float height = 40, float y = -4)
    {
        Piece animal = toy.Look.Put(look, 0, y).ScaledToHeight(height).IgnoredByFingers().MovedToBack();
        float topY = -Board.Pixels(toy.Outline.Max.Y);
        float wayToTheTop = y - topY - HIDDEN_PART;
        float rise = MathF.Max(height + RISE_BEYOND_HEIGHT, wayToTheTop);
        Switch peeking = toy.Root.AddSwitch().Moves(animal, 0, -rise);
        peeking.LetsFingersTake(animal);
        peeking.TurnsOffAfter(SECONDS_TO_LOOK_OUT);

        Moment wandComes = toy.Root.AddHoverZone("Lodger", Board.Box(0, -30, width: 140, height: 140), Tags.Magic).HeldOver;
        foreach (Moment call in new[] { toy.Tapped, wandComes }) call.TurnsOn(peeking).Sounds(voice).Puffs(Puff.Confetti, 0, -60);
        return toy;
    }
}
