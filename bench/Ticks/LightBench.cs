/*
 * Builds a street of randomly placed light receivers and evenly spaced lamps, then times single
 * ticks in it. The setup starts the game with a scene that holds only the managers, makes a room
 * current, fills it, and tells the sky and the light about it before rain and night begin. After
 * enough ticks it checks the light, so that a street without working lamps stops the run instead
 * of giving a misleadingly short time.
 */
using Content;

namespace Bench;

/// <summary>
/// Measures a tick on a rainy night in a made-up street, in which lamps light more than in any place of the game: 1,000 things with 3,000
/// sprites.
/// </summary>
public class LightBench : GameBench
{
    private const int THINGS = 1000;
    private const int SPRITES_PER_THING = 3;
    private const int LAMPS = 12;
    private const float LAMP_Y = 2; // units, as the next two
    private const float STREET_WIDTH = 60;
    private const float STREET_HEIGHT = 7.68f;
    private const int TICKS_UNTIL_NIGHT = 400;

    private RoomManager _rooms = null!;
    private FlatLightController _light = null!;

    [GlobalSetup]
    public void StartRain()
    {
        StartGame(GameContent.Setup with { Scenes = [new SceneDefinition("Managers", BuildManagers)] });
        // The room manager must exist from here on, because BuildManagers assigns the field that
        // is used below.
        Game.Tick();
        var street = new Room { RightLimit = STREET_WIDTH, UpperLimit = STREET_HEIGHT, environmentType = EnvironmentType.Outdoors };
        _rooms.CurrentRoom = street;
        Authoring.Build(BuildStreet);
        street.SaveScene = Scenes.Active;

        EnvironmentManager sky = ManagerRunner.Find<EnvironmentManager>()!;
        _light = sky.flatLightManager!;
        sky.RoomLoaded(street);
        _light.RoomLoaded(street);
        sky.StartRainAndNight();
        RunTicks(TICKS_UNTIL_NIGHT);
        RequireLight();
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
        _rooms = new RoomsWithoutFiles();
        ManagerRunner runner = new GameObject("Managers").AddComponent<ManagerRunner>();
        runner.uniqueManagers.Add(_rooms);
        runner.instanceManagers.Add(Climate.Manager.Value);
    }

    private static void BuildStreet()
    {
        for (var i = 0; i < THINGS; i++)
        {
            Transform thing = new GameObject("Thing").AddComponent<FlatLightReceiver>().Transform;
            thing.PositionXY = new Vector2(Chance.Range(0, STREET_WIDTH), Chance.Range(0, STREET_HEIGHT));
            for (var j = 0; j < SPRITES_PER_THING; j++) new GameObject("Picture", thing).AddComponent<SpriteRenderer>();
        }
        for (var i = 0; i < LAMPS; i++)
        {
            Transform lamp = new GameObject("Lamp").AddComponent<FlatLightSource>().Transform;
            // The lamps stand 60 / 12 = 5 units apart, at x = 0, 5, 10 and so on up to 55.
            lamp.PositionXY = new Vector2(STREET_WIDTH * i / LAMPS, LAMP_Y);
        }
    }

    /// <summary>Fails the benchmark if a lamp lights nothing, or if a thing can't be lit.</summary>
    private void RequireLight()
    {
        // A lamp counts only if it has at least one receiver. Both counts must match exactly, so
        // surplus receivers fail the check too.
        int lampsInUse = _light.sources.Count(lamp => lamp.receivers.Count > 0);
        if (_light.receivers.Count != THINGS || lampsInUse != LAMPS) throw new InvalidOperationException("The street is not lit.");
    }

    /// <summary>Knows the current room, but neither loads nor saves any.</summary>
    private sealed class RoomsWithoutFiles : RoomManager
    {
        /// <summary>
        /// These overrides don't call the base class, so its own work at these moments is left out.
        /// </summary>
        public override void HandleAwake(ManagerRunner runner) { }

        public override void HandleStart(ManagerRunner runner) { }

        public override void HandleUpdate(ManagerRunner runner) { }
    }
}
