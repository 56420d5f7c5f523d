using Content;

namespace Bench;

/// <summary>A tick, without drawing, of a rainy street at night: 3,000 lit sprites on 1,000 things, and 12 lamps.</summary>
public class LightBench : GameBench
{
    private const int THINGS = 1000;
    private const int SPRITES_EACH = 3;
    private const int LAMPS = 12;
    private const float WIDTH = 60;
    private const float HEIGHT = 7.68f;

    private RoomManager _rooms = null!;
    private FlatLightController _light = null!;

    [GlobalSetup]
    public void LetItRain()
    {
        StartGame(GameContent.Setup with { Scenes = [new SceneDefinition("Managers", BuildManagers)] });
        Game.Tick();
        _rooms.CurrentRoom = new Room { RightLimit = WIDTH, UpperLimit = HEIGHT, environmentType = EnvironmentType.Outdoors };
        Authoring.Build(BuildStreet);
        _rooms.CurrentRoom.SaveScene = Scenes.Active;

        EnvironmentManager sky = ManagerRunner.Find<EnvironmentManager>()!;
        _light = sky.flatLightManager!;
        sky.RoomLoaded(_rooms.CurrentRoom);
        _light.RoomLoaded(_rooms.CurrentRoom);
        sky.StartRainAndNight();
        RunTicks(400);
        if (_light.receivers.Count != THINGS || _light.sources.Count(lamp => lamp.receivers.Count > 0) != LAMPS)
            throw new InvalidOperationException("The street is not lit.");
    }

    [Benchmark]
    public void TickAtRestAtNight() => Game.Tick();

    [Benchmark]
    public void TickWhileNightFalls()
    {
        _light.RestartDuskWhenOver();
        Game.Tick();
    }

    private void BuildManagers()
    {
        ManagerRunner runner = new GameObject("Managers").AddComponent<ManagerRunner>();
        runner.uniqueManagers.Add(_rooms = new RoomsWithoutFiles());
        runner.instanceManagers.Add(Climate.Manager.Value);
    }

    private static void BuildStreet()
    {
        for (var i = 0; i < THINGS; i++)
        {
            Transform thing = new GameObject("Thing").AddComponent<FlatLightReceiver>().Transform;
            thing.PositionXY = new Vector2(Chance.Range(0, WIDTH), Chance.Range(0, HEIGHT));
            for (var j = 0; j < SPRITES_EACH; j++) new GameObject("Picture", thing).AddComponent<SpriteRenderer>();
        }
        for (var i = 0; i < LAMPS; i++)
            new GameObject("Lamp").AddComponent<FlatLightSource>().Transform.PositionXY = new Vector2(WIDTH * i / LAMPS, 2);
    }

    private sealed class RoomsWithoutFiles : RoomManager
    {
        public override void HandleAwake(ManagerRunner runner) { }

        public override void HandleStart(ManagerRunner runner) { }

        public override void HandleUpdate(ManagerRunner runner) { }
    }
}
