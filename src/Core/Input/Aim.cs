namespace Framework.Core;

/// <summary>
/// Tells what a press means: of all that is seen around the finger, that on which it would most likely have landed. So a small thing needs
/// less of its picture near than a large one.
/// </summary>
internal static class Aim
{
    private const int PRESSES = 32;
    private const float TREMBLE = 0.09f; // units: most presses land no further from where they were meant
    private const float EVENLY = 2.4f;  // radians: so turned, each next point lies where there is most room

    // Where else this press might have landed, the nearest first. Each is as likely as the others.
    private static readonly Vector2[] _presses =
    [
        .. Enumerable.Range(0, PRESSES).Select(i =>
            TREMBLE * MathF.Sqrt(-2 * MathF.Log(1 - (i + 0.5f) / PRESSES)) * Vectors.Direction(i * EVENLY)),
    ];

    /// <param name="near">The things around the finger, front first.</param>
    /// <param name="isPassed">Whether a press there goes through that thing.</param>
    public static IInput? FindMeant(IBlocker[] near, Vector2 finger, Func<IInput, Vector2, bool> isPassed)
    {
        List<Sight> things = [];
        List<IBlocker> zones = [];
        foreach (IBlocker found in near)
        {
            IBlocker thing = ((Component)found).GetComponent<IInput>() as IBlocker ?? found; // it may be a zone as well
            if (thing is not IInput) zones.Add(thing);
            if (thing is not IInput || thing.IsHidden(inFront: [.. zones])) continue;
            var sight = new Sight(thing, finger);
            if (sight.IsToy) sight.LookAround(finger, things);
            things.Add(sight);
        }
        return _presses.Select(offset => FindAt(finger + offset, things, isPassed)).OfType<Sight>()
            .GroupBy(thing => thing).MaxBy(landed => landed.Count() / landed.Key.Width)?.Key.Target;
    }

    // The frontmost that is seen there. But a touch area before it counts more if it is a part of that, or a toy's before furniture.
    private static Sight? FindAt(Vector2 press, List<Sight> things, Func<IInput, Vector2, bool> isPassed)
    {
        Sight? seen = things.Find(thing => thing.IsSeenAt(press) && !isPassed(thing.Target, press));
        Sight? felt = things.TakeWhile(thing => thing != seen).Where(thing => thing.IsFeltAt(press) && !isPassed(thing.Target, press))
            .MaxBy(thing => thing.IsToy);
        return felt is null || (seen is not null && (seen.IsToy || !felt.IsToy) && !felt.IsPartOf(seen)) ? seen : felt;
    }
}
