namespace Engine;

/// <summary>
/// Finishes everything that is going on in a room, while the game's time stands still. This is needed before a save. Finishing one thing
/// can start another, so it is repeated until nothing new starts.
/// </summary>
public static class Stillness
{
    private static int _activityCount;

    /// <summary>
    /// Repeats an action until no tween, routine or delayed call begins or ends in it any more. Components that it creates are started
    /// before the next round.
    /// </summary>
    /// <param name="calm">Finishes everything that is going on.</param>
    /// <param name="atMost">After so many rounds it ends, even if something still begins in each.</param>
    public static void RepeatUntilStill(Action calm, int atMost)
    {
        for (int round = 0; round < atMost; round++)
        {
            FrameHooks.RunStarts();
            int countBefore = _activityCount;
            calm();
            if (_activityCount == countBefore) return;
        }
    }

    /// <summary>To be called whenever a tween, a routine or a delayed call begins or ends.</summary>
    internal static void NoteActivity() => _activityCount++;
}
