namespace Core.Tests;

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
}
