using static Content.Pictures.Plants;

namespace Content.Animals;

/// <summary>
/// Bee hives. At a tap on its entrance, the bees fly to the nearest person and sting their face, which stays red until it is washed.
/// </summary>
public static class BeeHives
{
    private const float ENTRANCE_Y = -130; // pixels from the foot of the hive
    private const float STARTLING_RADIUS = 0.3f; // units

    /// <summary>
    /// The colour of a stung face. <see cref="BeeHive"/> takes a face for stung already if it shares its red, green or blue with this
    /// colour. So no skin may share any of the three.
    /// </summary>
    public static readonly Color Stung = Color.Hex(0xf27a74);

    private static readonly Asset<ParticleSystem> _swarm = DefineBees("Bees", perSecond: 14, Bee1, Bee2);
    private static readonly Asset<ParticleSystem> _puzzledBees = DefineBees("Puzzled bees", perSecond: 4, BeePuzzled1, BeePuzzled2);

    public static void AddBeeHive(this Stage room, float x, float y)
    {
        Piece hive = room.AddFurniture("Bee hive", x, y, shadowRadius: 76);
        Piece swarm = room.AddGroup("Swarm", x, y + ENTRANCE_Y).DrawnAsIfAtY(Board.HEIGHT); // in front of everybody
        hive.AddEntrance(swarm);
        swarm.StartlesPeople();

        hive.Put(Pictures.Garden.BeeHiveOpen);
        hive.AddShelf(left: -44, right: 44, y: -150);
        hive.AddCirclingBee(-60, -170, secondsPerSway: 1.7f);
        hive.AddCirclingBee(50, -200, secondsPerSway: 2.3f);
    }

    /// <summary>Adds the entrance, from which the bees fly out at a tap.</summary>
    /// <param name="swarm">What flies to people, with the bees about it.</param>
    private static void AddEntrance(this Piece hive, Piece swarm)
    {
        Piece entrance = hive.AddGroup("Bees", 0, ENTRANCE_Y);
        entrance.TouchArea(0, 60, width: 150, height: 150).Pressed().Wobbles(hive);
        BeeHive attack = entrance.Add<BeeHive>();
        attack.beeTransform = swarm.Transform;
        attack.color = Stung;
        attack.beesSound = Sounds.Insect.Swarm;
        attack.beeParticleSystem = _swarm.Value;
        attack.questionbeeParticleSystem = _puzzledBees.Value;
    }

    /// <summary>Makes people stare at a swarm that flies past their faces, and laugh once it has gone.</summary>
    private static void StartlesPeople(this Piece swarm)
    {
        TriggerEvents.Module people = swarm.AddRoundSensor(STARTLING_RADIUS, LayerTable.CHARACTER_INTERACTIVE).AddVisitors();
        people.enterSendTarget.ChangesFace(CharacterEmotionType.Wonder, swarm);
        people.exitSendTarget.ChangesFace(CharacterEmotionType.Laugh, swarm);
    }

    /// <summary>Adds a bee that always flies to and fro in an arc above the hive, and spins round at a touch.</summary>
    /// <param name="x">The middle of its way, in pixels from the foot of the hive.</param>
    /// <param name="y">The middle of its way, in pixels from the foot of the hive.</param>
    private static void AddCirclingBee(this Piece hive, float x, float y, float secondsPerSway)
    {
        const float AXIS_Y = -60; // pixels from the foot of the hive: the centre of the arc

        Piece flight = hive.AddGroup("Flight", 0, AXIS_Y);
        Piece bee = flight.AddGroup("Bee", x, y - AXIS_Y);
        flight.Always().Sways(flight, degrees: 14, secondsPerSway).Animates(bee.Put(Bee1), secondsEach: 0.08f, Bee1, Bee2);
        bee.Pulled().Spins().Sounds(Sounds.Animal.Bee);
    }

    private static Asset<ParticleSystem> DefineBees(string name, float perSecond, params Picture[] looks) =>
        new($"Puffs/{name}", () => NewBees(name, perSecond, looks));

    /// <summary>Makes bees that swarm about one point. Each is seen for a moment, with one of the looks.</summary>
    private static ParticleSystem NewBees(string name, float perSecond, Picture[] looks)
    {
        ParticleSystem system = new GameObject(name).AddComponent<ParticleSystem>();
        ParticleMain main = system.Main;
        main.PlaysOnStart = false;
        main.Loops = true;
        main.Space = ParticleSpace.World;
        main.StartLifetime = new ParticleValue(0.5f, 1); // seconds
        main.StartSpeed = new ParticleValue(0.3f, 1); // units a second
        main.StartSize = new ParticleValue(0.34f, 0.46f); // units
        system.Emission.RateOverTime = perSecond;
        system.Shape.Type = ParticleShapeType.Circle;
        system.Shape.Radius = 0.3f; // units
        system.SizeOverLife = AnimationCurve.Through((0, 0.3f), (0.15f, 1), (0.85f, 1), (1, 0.3f));
        system.Renderer.Sprites = [.. looks.Select(picture => picture.Value)];
        return system;
    }
}
