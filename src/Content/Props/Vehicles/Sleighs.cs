using static Content.Pictures.Vehicles;

namespace Content.Vehicles;

/// <summary>
/// A flying sleigh with two reindeer, which brings Nicholas and a bag of toys into the street. <see cref="SantaVehicleTask"/> flies it.
/// </summary>
public static class Sleighs
{
    /// <summary>Lets the phone call the sleigh.</summary>
    public static readonly PhoneTask Task = new(SantaButton.SANTA_TASK_ID, Pictures.Ui.AppSleigh, AddSleigh)
    {
        Page = ScreenType.None, // not among the other vehicles: the phone has a special button for the sleigh
    };

    private const float LANDED_Y = 3.84f; // units: the height of the root's pivot in the street while the sleigh stands there
    private const float RUNNERS_Y = 350; // pixels from that pivot down to the runners
    private const int BEHIND_THE_HOUSES = -1; // sorting order

    private const float OUT_OF_VIEW_X = 13; // units to either side of where the sleigh lands

    /// <summary>
    /// The flights in which the sleigh comes: twice past the far houses, each time larger, and then down into the street. The first begins
    /// to the left of the view, and each of the others where the one before it has ended.
    /// </summary>
    private static readonly Pass[] _passes =
    [
        new(End: new(OUT_OF_VIEW_X, 2.6f), Seconds: 4, Scale: new(0.36f, 0.36f), BEHIND_THE_HOUSES, BellVolume: 0.25f),
        new(End: new(-OUT_OF_VIEW_X, 1.6f), Seconds: 3.2f, Scale: new(-0.6f, 0.6f), BEHIND_THE_HOUSES, BellVolume: 0.5f),
        new(End: new(0, 0), Seconds: 2.4f, Scale: new(1, 1), SantaVehicleTask.defaultSortingOrder, BellVolume: 1),
    ];

    /// <summary>
    /// The stars that the sleigh leaves behind: several particle systems, one below the other. SantaVehicleTask makes some of them larger
    /// and smaller, and finds these by their places: the second and the third child, and the first child of each. So their order must stay.
    /// </summary>
    /// <remarks>For the first system, the values in <see cref="AddTrail"/> replace those of <see cref="NewStars"/>.</remarks>
    private static readonly Asset<ParticleSystem> _trail = new("Particles/Sleigh's trail", () =>
    {
        ParticleSystem trail = NewStars("Sleigh's trail", parent: null);
        NewStars("Sparks", trail.Transform);
        ParticleSystem near = NewStars("Near", trail.Transform);
        NewStars("Glitter", near.Transform);
        ParticleSystem far = NewStars("Far", trail.Transform);
        NewStars("Glitter", far.Transform);
        return trail;
    });

    /// <summary>Builds the sleigh on an empty object. The parts are drawn in this order, from back to front.</summary>
    /// <param name="root">
    /// The task moves this down to the street and up again. Only the <see cref="_passes"/> move and scale the part "Sleigh" below it.
    /// </param>
    private static void AddSleigh(Piece root)
    {
        root.Transform.LocalY = LANDED_Y;
        root.Add<Rigidbody2D>().BodyType = BodyType2D.Kinematic;
        SortingGroup depth = root.GetOrAdd<SortingGroup>();
        depth.SetInteractiveSortingLayer();

        Piece sleigh = root.AddGroup("Sleigh").LitByLamps();
        Piece team = sleigh.AddPivot("Team", 0, RUNNERS_Y);
        team.Put(Pictures.Common.Shadow, 160, 2).Scaled(3.4f, 0.8f).IgnoredByFingers();
        Animator[] reindeer = [team.AddReindeer(520, 0, withScarf: true), team.AddReindeer(306, 0, withScarf: false)];
        team.Put(SleighReins, 160, -118);
        team.Put(SleighBack);
        Holder seat = team.AddSeat(-46, -134);
        Holder bag = team.AddBag();
        team.Put(SleighFront).TouchArea(0, -90, width: 300, height: 84) // low enough to leave the bag behind it free
            .Pressed().Wobbles().Sounds(Sounds.ToyMusic.Triangle);

        SantaVehicleTask task = root.Add<SantaVehicleTask>();
        task.characterSocket = seat.Socket;
        task.bagSocket = bag.Socket;
        task.characterTag = Callers.Nicholas.Tag;
        task.navigateToOtherAppsMode = ShareableVehicleTaskBase.NavigateToOtherAppsMode.None; // it flies back into the sky
        task.vehicleSortingGroup = depth;
        task.baseTransform = sleigh.Transform;
        task.trailPSEntities = [team.AddTrail()];
        task.reindeerAnimators = reindeer;
        task.SetUpFlight(sleigh);
        task.SetUpSounds();

        // Every vehicle must have a body and wheels. The sleigh has no such parts, and so gives its root for each.
        task.body = root.GameObject;
        task.frontWheel = root.GameObject;
        task.rearWheel = root.GameObject;
    }

    /// <summary>Sets how the sleigh comes, waits and leaves. Heights are those of its pivot in the street, in units.</summary>
    private static void SetUpFlight(this SantaVehicleTask task, Piece sleigh)
    {
        task.moveSpeed = 8; // units a second
        task.randomIdleAnimationInterval = 4; // seconds between two movements of the waiting reindeer
        task.changeRunAnimationHeight = 4.6f; // above this height the reindeer float, and below it they run
        task.topYPosition = 6.8f; // where the sleigh stops climbing when it leaves
        task.bottomYPosition = LANDED_Y;
        task.middleOfSceneForCameraReset = new Vector2(SantaVehicleTask._middleOfTheScreen, 5.6f); // above the landing place
        task.startPosition = new Vector2(-OUT_OF_VIEW_X, 2.8f); // where the first flight begins, in units from where the sleigh lands
        task.waitBetweenAnimations = 0.2f; // seconds
        task.movementActionTransforms = new ActionTransform[_passes.Length];
        foreach ((int i, Pass pass) in _passes.Index())
            task.movementActionTransforms[i] = Motions.Slide(sleigh, pass.End, pass.Seconds, EaseType.Linear);
        task.movementScales = [.. _passes.Select(pass => pass.Scale)];
        task.movementSortingOrders = [.. _passes.Select(pass => pass.SortingOrder)];
    }

    /// <summary>Sets the sounds of the flight. The bells grow louder from one pass to the next.</summary>
    private static void SetUpSounds(this SantaVehicleTask task)
    {
        task.idle3AnimationSound = Sounds.CalledVehicle.ReindeerSnorts; // of a reindeer that rears up
        task.santaComesIn = Sounds.CalledVehicle.SleighLands;
        task.santaGoesOut = Sounds.CalledVehicle.SleighTakesOff;
        task.santaBells = Sounds.CalledVehicle.SleighBells;
        task.santaBellsVolumes = [.. _passes.Select(pass => pass.BellVolume)];
    }

    /// <summary>Adds the bag behind the seat, with four toys in it.</summary>
    private static Holder AddBag(this Piece team)
    {
        Piece sack = team.AddGroup("Sack", 62, -104).Scaled(0.92f).Layers(SleighBagBack);
        Holder bag = sack.AddContainer(0, -80, width: 130, reachAbove: 120);
        bag.AddToy(ToyDrum, Stuff.Wood, -34).SoundsWhenTapped(Sounds.ToyMusic.Drum);
        bag.AddToy(ToySoldier, Stuff.Wood, 26);
        bag.AddToy(ToyTop, Stuff.Wood, 0);
        bag.AddToy(ToyBall, Stuff.Ball, 46).Bouncy();
        sack.Layers(SleighBagFront);
        return bag;
    }

    /// <summary>Adds the source of the stars, at the rear of the sleigh.</summary>
    private static ParticleSystemEntity AddTrail(this Piece team)
    {
        ParticleSystemEntity trail = team.AddGroup("Trail", -170, -60).Add<ParticleSystemEntity>();
        trail.template = _trail;
        trail.autoPlay = false;
        trail.space = ParticleSpace.World;

        // The least and the most of each: seconds, units a second, units, and stars a second.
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

    /// <summary>Makes a source of stars that fade away.</summary>
    private static ParticleSystem NewStars(string name, Transform? parent)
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
        stars.ColorOverLife = Gradient.Fading((0, 1), (0.6f, 1), (1, 0)); // they begin to fade after 60% of their life
        stars.Renderer.Sprites = [Trail1, Trail2, Trail3];
        return stars;
    }

    /// <summary>One flight across the street.</summary>
    /// <param name="End">Where the flight ends, in units from where the sleigh lands.</param>
    /// <param name="Scale">The sleigh's size: 1 is that in the street. With a negative width, it faces left.</param>
    private sealed record Pass(Vector2 End, float Seconds, Vector2 Scale, int SortingOrder, float BellVolume);
}
