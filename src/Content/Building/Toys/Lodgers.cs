namespace Content;

/// <summary>Makes toys in which a small animal hides, such as a present or a hat.</summary>
public static class Lodgers
{
    internal const float SECONDS_TO_LOOK_OUT = 3; // seconds for which an animal looks out: long enough for small hands to catch it

    private const float HIDDEN_FOOT = 10; // pixels of the animal that stay inside while it looks out

    /// <summary>The tag of whatever notices a magic wand that is held over it.</summary>
    internal static readonly Asset<SocketTag> Magic = SocketTagValues.DefineTag("MAGIC");

    /// <summary>
    /// Hides an animal in this toy. It looks out of the top at a tap, or when a magic wand is held over the toy. A finger can then take it.
    /// Otherwise, it soon goes back.
    /// </summary>
    /// <param name="height">Height of the animal in pixels.</param>
    /// <param name="y">The y of its foot while it is inside, from the toy's pivot.</param>
    public static Toy HidesAnimal(this Toy toy, Picture lodger, SoundAsset voice, float height = 40, float y = -4)
    {
        Piece animal = toy.Look.Put(lodger, 0, y).ScaledToHeight(height).IgnoredByFingers().MovedToBack();
        float wayToTheTop = Board.Pixels(toy.Outline.Max.Y) + y - HIDDEN_FOOT;
        Switch peeking = toy.Root.AddSwitch().Moves(animal, 0, -MathF.Max(height + 14, wayToTheTop));
        peeking.LetsFingersTake(animal).TurnsOffAfter(SECONDS_TO_LOOK_OUT);

        Moment wandComes = toy.Root.AddHoverZone("Lodger", Board.Box(0, -30, width: 140, height: 140), Magic).HeldOver;
        toy.Tapped.TurnsOn(peeking).Sounds(voice).Puffs(Puff.Confetti, 0, -60);
        wandComes.TurnsOn(peeking).Sounds(voice).Puffs(Puff.Confetti, 0, -60);
        return toy;
    }
}
