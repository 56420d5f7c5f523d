namespace Core.Tests;

/// <summary>
/// Tests how the <see cref="ManagerRunner"/> updates the managers, which are services of the game such as sound or saving.
/// </summary>
public class ManagerRunnerTests() : FrameworkTest(() => [new SecondManager(), new FirstManager()])
{
    private static readonly List<string> _calls = []; // of the two managers below, in their order

    [Fact]
    public void Managers_run_in_their_order_and_only_shared_ones_are_used_as_they_are()
    {
        _calls.Clear();
        Tick();

        Assert.Equal(["FirstManager update", "SecondManager update", "FirstManager late update", "SecondManager late update"], _calls);
        Assert.Contains(Runner.GetManager<FirstManager>(), Runner.uniqueManagers);
        Assert.DoesNotContain(Runner.GetManager<SecondManager>(), Runner.instanceManagers);
        Assert.Null(Runner.GetManager(typeof(RecordingManager)));
    }

    [Fact]
    public void While_a_popup_is_pending_managers_rest_and_focus_comes_once_after_it()
    {
        int focusEvents = 0;
        Runner.OnFocus += () => focusEvents++;
        CoreAppConnectionHandler.waitForCoreAppPopup = true;
        for (int times = 0; times < 2; times++)
        {
            Game.Pause();
            Game.Resume();
        }
        _calls.Clear();
        Tick();
        Assert.Equal(["FirstManager late update", "SecondManager late update"], _calls);
        Assert.Equal(0, focusEvents);

        CoreAppConnectionHandler.UnlockEvents();
        Assert.Equal(1, focusEvents);
    }

    [Fact]
    public void A_reload_replaces_the_runner_and_its_copies()
    {
        ManagerRunner oldRunner = Runner;
        SecondManager oldCopy = oldRunner.GetManager<SecondManager>()!;
        oldRunner.ReloadGame();
        WaitUntil(() => oldCopy == null);

        Assert.NotSame(oldRunner, Runner);
        Assert.NotNull(ManagerRunner.Find<SecondManager>());
    }

    public abstract class RecordingManager : ManagerBase
    {
        public override void HandleUpdate(ManagerRunner runner) => _calls.Add($"{GetType().Name} update");

        public override void HandleLateUpdate(ManagerRunner runner) => _calls.Add($"{GetType().Name} late update");
    }

    /// <summary>The runner uses this manager itself, and not a copy.</summary>
    [Manager(isUnique: true)]
    public sealed class FirstManager : RecordingManager
    {
        public override int Order => -100;
    }

    /// <summary>The runner copies this manager for each run of the game.</summary>
    public sealed class SecondManager : RecordingManager
    {
        public override int Order => 500;
    }
}
