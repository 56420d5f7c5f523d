namespace Core.Tests;

// Interrupting what is going on, as the child or the device may do at any moment.
public abstract partial class FrameworkTest
{
    /// <summary>The game is closed, killed without a save, or paused, or the child leaves the room.</summary>
    public enum Disturbance { Close, Kill, Pause, Leave }

    /// <summary>Interrupts the game. After closing or killing, the game has been started again.</summary>
    protected void Disturb(Disturbance disturbance)
    {
        switch (disturbance)
        {
            case Disturbance.Close: Restart(); break;
            case Disturbance.Kill: KillAndRestart(); break;
            case Disturbance.Pause: PauseAndResume(); break;
            case Disturbance.Leave:
                WaitUntil(() => !Rooms.IsLoadingRoom);
                StartGoingTo(World.Menu); // if the child is leaving for another room already, they go on to that one
                WaitSeconds(1);
                break;
        }
    }

    /// <summary>Repeats something, and disturbs it a few frames later each time, until it ends before the disturbance.</summary>
    /// <param name="prepare">Starts anew, and returns what is to be disturbed, as steps that take one frame each.</param>
    /// <param name="disturb">Disturbs it.</param>
    /// <param name="check">Checks the outcome. It gets the moment of the disturbance in words, for its messages.</param>
    protected static void DisturbAtEveryMoment(Func<IEnumerable<bool>> prepare, Action disturb, Action<string> check)
    {
        const int FRAMES_BETWEEN = 7;
        for (int frames = 1; RunsFor(frames, prepare()); frames += FRAMES_BETWEEN)
        {
            disturb();
            check($"after {frames} frames");
        }

        // Runs the first steps only. Returns false if they have come to their end before.
        static bool RunsFor(int frames, IEnumerable<bool> steps)
        {
            int done = 0;
            foreach (bool _ in steps)
            {
                done++;
                if (done == frames) return true;
            }
            return false;
        }
    }
}
