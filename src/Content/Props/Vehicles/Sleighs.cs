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
        foreach (string name in (string[])["Near", "Far"]) Stars("Glitter", Stars(name, trail.Transform).Transform);
        return trail;
    });

    private static void AddSleigh(Piece sleigh)
    {
        sleigh.Transform.LocalY = 3.84f;
        sleigh.Add<Rigidbody2D>().BodyType = BodyType2D.Kinematic;
        SortingGroup group = sleigh.Own<SortingGroup>();
        group.SetInteractiveSortingLayer();

        Piece flying = sleigh.Thing("Sleigh").Lit(), team = flying.Joint("Team", 0, HANGS_BELOW);
        team.Put(Pictures.Common.Shadow, 160, 2).Scaled(3.4f, 0.8f).Unmeasured();
        Animator[] reindeer = [team.AddReindeer(520, 0, withScarf: true), team.AddReindeer(306, 0, withScarf: false)];
        team.Put(SleighReins, 160, -118);
        team.Put(SleighBack);
        Holder seat = team.Seat(-46, -134);
        Holder bag = team.AddBag();
        team.Put(SleighFront).TouchArea(0, -90, 300, 84).Pressed().Wobbles().Sounds(Sounds.Play.Triangle); // the bag behind it is free

        SantaVehicleTask task = sleigh.Add<SantaVehicleTask>();
        (task.characterSocket, task.bagSocket, task.characterTag) = (seat.Socket, bag.Socket, Callers.Nicholas.Tag);
        task.navigateToOtherAppsMode = ShareableVehicleTaskBase.NavigateToOtherAppsMode.None; // it flies back into the sky
        (task.vehicleSortingGroup, task.baseTransform) = (group, flying.Transform);
        (task.trailPSEntities, task.reindeerAnimators) = ([team.AddTrail()], reindeer);
        (task.moveSpeed, task.randomIdleAnimationInterval, task.changeRunAnimationHeight) = (8, 4, 4.6f);
        (task.topYPosition, task.bottomYPosition) = (6.8f, 3.84f);
        task.middleOfSceneForCameraReset = new Vector2(SantaVehicleTask._middleOfTheScreen, 5.6f);
        (task.idle3AnimationSound, task.santaComesIn, task.santaGoesOut, task.santaBells) =
            (Sounds.Called.Snort, Sounds.Called.ComesDown, Sounds.Called.GoesUp, Sounds.Called.Bells);
        (task.startPosition, task.waitBetweenAnimations) = (new Vector2(-13, 2.8f), 0.2f);
        task.movementActionTransforms = [.. _show.Select(pass => Motions.Slide(flying, pass.Ends, pass.Seconds, EaseType.Linear))];
        task.movementScales = [.. _show.Select(pass => pass.Scale)];
        task.movementSortingOrders = [.. _show.Select(pass => pass.Order)];
        task.santaBellsVolumes = [.. _show.Select(pass => pass.Bells)];
        task.OnRunners(sleigh);
    }

    // Neither engine nor wheels; the fields must be set all the same.
    private static void OnRunners(this SantaVehicleTask task, Piece sleigh) =>
        (task.body, task.frontWheel, task.rearWheel) = (sleigh.GameObject, sleigh.GameObject, sleigh.GameObject);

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
        (trail.template, trail.autoPlay, trail.space) = (_trail, false, ParticleSpace.World);
        (trail.lifetime, trail.speed, trail.size, trail.gravity) = (new(0.6f, 1.4f), new(0.1f, 0.5f), new(0.2f, 0.4f), Vector2.Zero);
        (trail.rate, trail.startColor, trail.endColor) = (new(10, 10), Color.White, Color.White);
        (trail.shape, trail.shapeRadius) = (ParticleShapeType.Circle, 0.4f);
        return trail;
    }

    private static ParticleSystem Stars(string name, Transform? parent)
    {
        ParticleSystem stars = new GameObject(name, parent).AddComponent<ParticleSystem>();
        ParticleMain main = stars.Main;
        (main.Loops, main.PlaysOnStart, main.Space) = (true, false, ParticleSpace.World);
        main.StartLifetime = new ParticleValue(0.8f, 1.8f);
        main.StartSpeed = new ParticleValue(0.1f, 0.6f);
        main.StartSize = new ParticleValue(0.15f, 0.35f);
        stars.Emission.RateOverTime = 6;
        (stars.Shape.Type, stars.Shape.Radius) = (ParticleShapeType.Circle, 0.5f);
        stars.ColorOverLife = Gradient.Fading((0, 1), (0.6f, 1), (1, 0));
        stars.Renderer.Sprites = [Trail1, Trail2, Trail3];
        return stars;
    }
}
