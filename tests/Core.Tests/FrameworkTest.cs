using System.Reflection;

namespace Core.Tests;

/// <summary>
/// A test in an empty room, 30 wide and 7.68 high, under the main scene's camera and managers. The camera starts at the
/// room's left end, and what the test builds is a part of the room.
/// </summary>
public abstract class FrameworkTest : GameTest
{
    /// <param name="managers">Makes the managers that the test needs beside those that every room does.</param>
    protected FrameworkTest(Func<ManagerBase[]>? managers = null) : base(new GameSetup
    {
        Assemblies = [typeof(ManagerRunner).Assembly],
        Scenes = [new SceneDefinition("Main", () => BuildMainScene(managers?.Invoke() ?? []))],
    })
    {
        Tick();
        Rooms.Show(new Room { RightLimit = 30, UpperLimit = 7.68f });
    }

    protected static ManagerRunner Runner => ManagerRunner.FindManagerRunner()!;

    protected static RoomManager Rooms => Runner.GetManager<RoomManager>()!;

    /// <summary>Builds something as content does, and lets it start.</summary>
    protected T Build<T>(Func<T> build)
    {
        T built = Authoring.Build(build);
        Tick();
        return built;
    }

    private static void BuildMainScene(ManagerBase[] managers)
    {
        Camera camera = new GameObject("Camera") { Tag = Camera.MAIN_TAG }.AddComponent<Camera>();
        camera.OrthographicSize = 3.84f;
        camera.Transform.Z = -10;

        ManagerBase[] usual =
        [
            new InputManager(), new SlideManager(), new RoomManager(),
            new SoundManager { soundManagerData = new SoundManagerData() },
        ];
        ManagerRunner runner = new GameObject("Managers").AddComponent<ManagerRunner>();
        foreach (ManagerBase manager in managers.Concat(usual).DistinctBy(manager => manager.GetType()))
        {
            bool isUnique = manager.GetType().GetCustomAttribute<ManagerAttribute>()?.IsUnique ?? false;
            (isUnique ? runner.uniqueManagers : runner.instanceManagers).Add(manager);
        }
    }
}
