namespace Engine;

/// <summary>For bringing things to rest while the clock stands: what ends may set off something new.</summary>
public static class Stillness
{
    private static int _stirrings;

    /// <summary>
    /// Does it again until nothing stirs in it any more: no tween, routine or delayed call begins or ends. All that it makes is
    /// started before the next time.
    /// </summary>
    /// <param name="atMost">So many times, should something begin anew in each.</param>
    public static void RepeatUntilStill(Action calm, int atMost)
    {
        int before;
        do
        {
            FrameHooks.RunStarts();
            before = _stirrings;
            calm();
        }
        while (before != _stirrings && --atMost > 0);
    }

    internal static void NoteActivity() => _stirrings++;
}
