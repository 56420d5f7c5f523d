namespace Core.Tests;

/// <summary>The <see cref="ServicesManager"/> starts the analytics service. The game must never wait for that for long.</summary>
public class ServicesManagerTests() : GameTest(new GameSetup { Assemblies = [typeof(ServicesManager).Assembly] })
{
    [Fact]
    public void The_first_service_is_the_instance_and_lasts_only_without_a_parent()
    {
        ServicesManager child = new GameObject("Child", new GameObject("Parent").Transform).AddComponent<ServicesManager>();
        new GameObject("Second").AddComponent<ServicesManager>();
        Assert.Same(child, ServicesManager.Instance);
        Assert.NotEqual(Scenes.Persistent, child.GameObject.Scene);

        Object.DestroyNow(child);
        Assert.Equal(Scenes.Persistent, new GameObject("Root").AddComponent<ServicesManager>().GameObject.Scene);
    }

    [Fact]
    public void Nothing_waits_longer_for_analytics_than_five_seconds()
    {
        Task<AnalyticsStatus> broken = Task.FromException<AnalyticsStatus>(new IOException("Broken"));
        AssertStateAfter(Task.FromResult(AnalyticsStatus.Available), seconds: 0, ServicesManager.State.Initialized);
        AssertStateAfter(Task.FromResult(AnalyticsStatus.Unavailable), seconds: 0, ServicesManager.State.InitializationError);
        AssertStateAfter(broken, seconds: 0, ServicesManager.State.InitializationError);

        var silent = new TaskCompletionSource<AnalyticsStatus>();
        AssertStateAfter(silent.Task, seconds: 4.5f, ServicesManager.State.Initializing);
        AssertStateAfter(silent.Task, seconds: 5.5f, ServicesManager.State.InitializationError);
        ExpectError("Not all dependencies");
        ExpectError("Broken");
        ExpectError("did not answer");
    }

    private void AssertStateAfter(Task<AnalyticsStatus> check, float seconds, ServicesManager.State expected)
    {
        Device.Analytics = new TestAnalytics { Check = check };
        ServicesManager services = new GameObject("Services").AddComponent<ServicesManager>();
        WaitSeconds(seconds);
        Assert.Equal(expected, services.AnalyticsLoadState);
        Object.DestroyNow(services);
    }
}
