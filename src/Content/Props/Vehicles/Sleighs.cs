using static Content.Pictures.Vehicles;

namespace Content.Vehicles;

/// <summary>A sleigh that comes out of the sky with a bag of toys.</summary>
public static class Sleighs
{
    public static readonly PhoneTask Called = new(SantaButton.SANTA_TASK_ID, Pictures.Ui.AppSleigh, AddSleigh)
    {
        Page = ScreenType.None, // it has a button of its own
    };

    private const float HANGS_BELOW = 350; // its pivot flies that much higher than its runners

    // What it does over the roofs before it lands: where each pass ends, in how many seconds, how large it is and how far in front.
    private static readonly (Vector2 Ends, float Seconds, Vector2 Scale, int Order, float Bells)[] _show =
    [
        (new(13, 2.6f), 4, new(0.36f, 0.36f), BEHIND_THE_HOUSES, 0.25f),
        (new(-13, 1.6f), 3.2f, new(-0.6f, 0.6f), BEHIND_THE_HOUSES, 0.5f),
        (new(0, 0), 2.4f, new(1, 1), SantaVehicleTask.defaultSortingOrder, 1),
    ];

    private const int BEHIND_THE_HOUSES = -1;

    // The sleigh sizes four of its parts, and knows them by where they are: 1, 1/0, 2 and 2/0.
    private static readonly Asset<ParticleSystem> _trail = new("Particles/Sleigh's trail", () =>
    {
        ParticleSystem trail = Stars("Sleigh's trail", null);
        Stars("Sparks", trail.Transform);
        foreach (string name in new string[] { "Near", "Far" }) Stars("Glitter", Stars(name, trail.Transform).Transform);
        return trail;
    });

    private static void AddSleigh(Piece sleigh)
    {
        sleigh.Transform.LocalY = 3.84f;
        sleigh.Add<Rigidbody2D>().BodyType = BodyType2D.Kinematic;
        SortingGroup group = sleigh.Own<SortingGroup>();
        group.SetInteractiveSortingLayer();

        Piece flying = sleigh.Thing("Sleigh").Lit();
        Piece team = flying.Joint("Team", 0, HANGS_BELOW);
        team.Put(Pictures.Common.Shadow, 160, 2).Scaled(3.4f, 0.8f).Unmeasured();
        Animator[] reindeer = [team.AddReindeer(520, 0, withScarf: true), team.AddReindeer(306, 0, withScarf: false)];
        team.Put(SleighReins, 160, -118);
        team.Put(SleighBack);
        Holder seat = team.Seat(-46, -134);
        Holder bag = team.AddBag();
        team.Put(SleighFront).TouchArea(0, -90, 300, 84).Pressed().Wobbles().Sounds(Sounds.Play.Triangle); // the bag behind it is free

        SantaVehicleTask task = sleigh.Add<SantaVehicleTask>();
        task.characterSocket = seat.Socket;
        task.bagSocket = bag.Socket;
        task.characterTag = Callers.Nicholas.Tag;
        task.navigateToOtherAppsMode = ShareableVehicleTaskBase.NavigateToOtherAppsMode.None; // it flies back into the sky
        task.vehicleSortingGroup = group;
        task.baseTransform = flying.Transform;
        task.trailPSEntities = [team.AddTrail()];
        task.reindeerAnimators = reindeer;
        task.moveSpeed = 8;
        task.randomIdleAnimationInterval = 4;
        task.changeRunAnimationHeight = 4.6f;
        task.topYPosition = 6.8f;
        task.bottomYPosition = 3.84f;
        task.middleOfSceneForCameraReset = new Vector2(SantaVehicleTask._middleOfTheScreen, 5.6f);
        task.idle3AnimationSound = Sounds.Called.Snort;
        task.santaComesIn = Sounds.Called.ComesDown;
        task.santaGoesOut = Sounds.Called.GoesUp;
        task.santaBells = Sounds.Called.Bells;
        task.startPosition = new Vector2(-13, 2.8f);
        task.waitBetweenAnimations = 0.2f;
        task.movementActionTransforms = [.. _show.Select(pass => Motions.Slide(flying, pass.Ends, pass.Seconds, EaseType.Linear))];
        task.movementScales = [.. _show.Select(pass => pass.Scale)];
        task.movementSortingOrders = [.. _show.Select(pass => pass.Order)];
        task.santaBellsVolumes = [.. _show.Select(pass => pass.Bells)];
        task.OnRunners(sleigh);
    }

    // Neither engine nor wheels; the fields must be set all the same.
    private static void OnRunners(this SantaVehicleTask task, Piece sleigh)
    {
        task.body = sleigh.GameObject;
        task.frontWheel = sleigh.GameObject;
        task.rearWheel = sleigh.GameObject;
    }

    private static Holder AddBag(this Piece team)
    {
        Piece sack = team.Thing("Sack", 62, -104).Scaled(0.92f).Layers(SleighBagBack);
        Holder bag = sack.Container(0, -80, width: 130, reach: 120);
        bag.Toy(ToyDrum, Stuff.Wood, -34).Says(Sounds.Play.Drum);
        bag.Toy(ToySoldier, Stuff.Wood, 26);
        bag.Toy(ToyTop, Stuff.Wood, 0);
        bag.Toy(ToyBall, Stuff.Ball, 46).Bouncy();
        sack.Layers(SleighBagFront);
        return bag;
    }

    private static ParticleSystemEntity AddTrail(this Piece team)
    {
        ParticleSystemEntity trail = team.Thing("Trail", -170, -60).Add<ParticleSystemEntity>();
        trail.template = _trail;
        trail.autoPlay = false;
        trail.space = ParticleSpace.World;
        trail.lifetime = new(0.6f, 1.4f);
        trail.speed = new(0.1f, 0.5f);
        trail.size = new(0.2f, 0.4f);
        trail.gravity = Vector2.Zero;
        trail.rate = new(10, 10);
        trail.startColor = Color.White;
        trail.endColor = Color.White;
        trail.shape = ParticleShapeType.Circle;
        trail.shapeRadius = 0.4f;
        return trail;
    }

    private static ParticleSystem Stars(string name, Transform? parent)
    {
        ParticleSystem stars = new GameObject(name, parent).AddComponent<ParticleSystem>();
        ParticleMain main = stars.Main;
        main.Loops = true;
        main.PlaysOnStart = false;
        main.Space = ParticleSpace.World;
        main.StartLifetime = new ParticleValue(0.8f, 1.8f);
        main.StartSpeed = new ParticleValue(0.1f, 0.6f);
        main.StartSize = new ParticleValue(0.15f, 0.35f);
        stars.Emission.RateOverTime = 6;
        stars.Shape.Type = ParticleShapeType.Circle;
        stars.Shape.Radius = 0.5f;
        stars.ColorOverLife = Gradient.Fading((0, 1), (0.6f, 1), (1, 0));
        stars.Renderer.Sprites = [Trail1, Trail2, Trail3];
        return stars;
    }
}
