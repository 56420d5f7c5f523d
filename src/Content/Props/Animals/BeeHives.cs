using static Content.Pictures.Plants;

namespace Content.Animals;

/// <summary>A hive: at a tap its bees fly at the nearest nose, which is red until it is washed.</summary>
public static class BeeHives
{
    private const float MOUTH = -130;

    /// <summary>Whose red, green and blue are those of no skin.</summary>
    public static readonly Color Stung = Color.Hex(0xf27a74);

    private static readonly Asset<ParticleSystem> _swarm = DefineBees("Bees", perSecond: 14, Bee1, Bee2);
    private static readonly Asset<ParticleSystem> _puzzled = DefineBees("Puzzled bees", perSecond: 4, BeePuzzled1, BeePuzzled2);

    public static void AddBeeHive(this Stage room, float x, float y)
    {
        Piece hive = room.Stand("Bee hive", x, y, shadow: 76);
        Piece swarm = room.Thing("Swarm", x, y + MOUTH).AtDepth(Board.HEIGHT);
        Piece bees = hive.Thing("Bees", 0, MOUTH);
        bees.TouchArea(0, 60, 150, 150).Pressed().Wobbles(hive);
        BeeHive habits = bees.Add<BeeHive>();
        habits.beeTransform = swarm.Transform;
        habits.color = Stung;
        habits.beesSound = Sounds.Insects.Swarm;
        habits.beeParticleSystem = _swarm.Value;
        habits.questionbeeParticleSystem = _puzzled.Value;
        swarm.Startles();

        hive.Put(Pictures.Garden.BeeHiveOpen);
        hive.Shelf(-44, 44, -150);

        foreach ((int beeX, int beeY, float seconds) in new[] { (-60, -170, 1.7f), (50, -200, 2.3f) })
        {
            Piece flight = hive.Thing("Flight", 0, -60);
            Piece bee = flight.Thing("Bee", beeX, beeY + 60);
            flight.Always().Sways(flight, degrees: 14, seconds).Flickers(bee.Put(Bee1), 0.08f, Bee1, Bee2);
            bee.Pulled().Spins().Sounds(Sounds.Animal.Bee);
        }
    }

    // Whose nose they fly past makes big eyes, and laughs once they are gone.
    private static void Startles(this Piece swarm)
    {
        TriggerEvents.Module startled = swarm.RoundSensor(0.3f, LayerTable.CHARACTER_INTERACTIVE).AddVisitors();
        startled.enterSendTarget.Feel(CharacterEmotionType.Wonder, swarm);
        startled.exitSendTarget.Feel(CharacterEmotionType.Laugh, swarm);
    }

    private static Asset<ParticleSystem> DefineBees(string name, float perSecond, params Picture[] looks) =>
        new($"Puffs/{name}", () => MakeBees(name, perSecond, looks));

    private static ParticleSystem MakeBees(string name, float perSecond, Picture[] looks)
    {
        ParticleSystem system = new GameObject(name).AddComponent<ParticleSystem>();
        ParticleMain main = system.Main;
        main.PlaysOnStart = false;
        main.Loops = true;
        main.Space = ParticleSpace.World;
        main.StartLifetime = new ParticleValue(0.5f, 1);
        main.StartSpeed = new ParticleValue(0.3f, 1);
        main.StartSize = new ParticleValue(0.34f, 0.46f);
        system.Emission.RateOverTime = perSecond;
        system.Shape.Type = ParticleShapeType.Circle;
        system.Shape.Radius = 0.3f;
        system.SizeOverLife = AnimationCurve.Through((0, 0.3f), (0.15f, 1), (0.85f, 1), (1, 0.3f));
        system.Renderer.Sprites = [.. looks.Select(picture => picture.Value)];
        return system;
    }
}
