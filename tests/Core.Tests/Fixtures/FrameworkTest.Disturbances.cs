namespace Core.Tests;

// Being disturbed, by the child or by the device.
public abstract partial class FrameworkTest
{
    public enum Disturbance { Close, Kill, Pause, Leave }

    protected void Disturb(Disturbance disturbance)
    {
        switch (disturbance)
        {
            case Disturbance.Close: Restart(); break;
            case Disturbance.Kill: KillAndRestart(); break;
            case Disturbance.Pause: PauseAndResume(); break;
            case Disturbance.Leave:
                PassUntil(() => !Rooms.IsLoadingRoom);
                StartGoingTo(World.Menu); // or where the child is bound for already
                Pass(1);
                break;
        }
    }

    /// <summary>Does something again and again, disturbed some frames later each time, until it gets through.</summary>
    /// <param name="prepare">Starts anew, and gives what is to be done: each step of it is a frame.</param>
    /// <param name="check">Gets the moment in words.</param>
    protected static void DisturbAtEveryMoment(Func<IEnumerable<bool>> prepare, Action disturb, Action<string> check)
    {
        const int FRAMES_BETWEEN = 7;
        for (int frames = 1; prepare().Take(frames).Count() == frames; frames += FRAMES_BETWEEN)
        {
            disturb();
            check($"after {frames} frames");
        }
    }
}
