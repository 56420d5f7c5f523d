namespace Core.Tests;

public class ManagerRunnerTests() : FrameworkTest(() => [new SecondManager(), new FirstManager()])
{
    private static readonly List<string> _calls = [];

    [Fact]
    public void Managers_run_in_their_order_and_only_shared_ones_are_used_as_they_are()
    {
        _calls.Clear();
        Tick();

        Assert.Equal(["Early update", "Late update", "Early late", "Late late"], _calls);
        Assert.Contains(Runner.GetManager<FirstManager>(), Runner.uniqueManagers);
        Assert.DoesNotContain(Runner.GetManager<SecondManager>(), Runner.instanceManagers);
        Assert.Null(Runner.GetManager(typeof(RecordingManager)));
    }

    [Fact]
    public void While_a_popup_is_pending_managers_rest_and_focus_comes_once_after_it()
    {
        int focused = 0;
        Runner.OnFocus += () => focused++;
        CoreAppConnectionHandler.waitForCoreAppPopup = true;
        for (int times = 0; times < 2; times++)
        {
            Game.Pause();
            Game.Resume();
        }
        _calls.Clear();
        Tick();
        Assert.Equal(["Early late", "Late late"], _calls);
        Assert.Equal(0, focused);

        CoreAppConnectionHandler.UnlockEvents();
        Assert.Equal(1, focused);
    }

    [Fact]
    public void A_reload_replaces_the_runner_and_its_copies()
    {
        ManagerRunner old = Runner;
        SecondManager copy = old.GetManager<SecondManager>()!;
        old.ReloadGame();
        WaitUntil(() => copy == null);

        Assert.NotSame(old, Runner);
        Assert.NotNull(ManagerRunner.Find<SecondManager>());
    }

    public abstract class RecordingManager : ManagerBase
    {
        public override void HandleUpdate(ManagerRunner runner) => _calls.Add($"{GetType().Name} update");

        public override void HandleLateUpdate(ManagerRunner runner) => _calls.Add($"{GetType().Name} late");
    }

    [Manager(isUnique: true)]
    public sealed class FirstManager : RecordingManager
    {
        public override int Order => -100;
    }

    public sealed class SecondManager : RecordingManager
    {
        public override int Order => 500;
    }
}
