namespace Content;

/// <summary>
/// A handful of particles that fly up and fade, such as dust or hearts. Each kind of puff is a static readonly field, here or beside the
/// prop that needs it. <c>touched.Puffs(Puff.Dust)</c> lets a handful fly at a moment, and <c>hot.Streams(Puff.Steam)</c> lets particles
/// rise for as long as a switch is on.
/// </summary>
/// <remarks>
/// The floor copies the <see cref="MakeTemplate">template</see> as it is. A prop has a <see cref="ParticleSystemEntity"/> instead, whose
/// own settings replace those of the template. Only what the entity has no settings for comes from the template, such as the pictures,
/// their number and the wind.
/// </remarks>
public sealed class Puff : Asset<ParticleSystem>
{
    public static readonly Puff Dust =
        new("Dust", new(Pictures.Common.Dust) { Size = 0.26f, Speed = 0.9f, Seconds = 0.45f, SpreadDegrees = 80 });
    public static readonly Puff Sand = new("Sand", Crumbs(Pictures.Garden.SandGrain));
    public static readonly Puff Soil = new("Soil", Crumbs(Pictures.Garden.SoilCrumb));

    public static readonly Puff Steam = new("Steam", Recipe.Vapour);
    public static readonly Puff Smoke = new("Smoke", Recipe.Smoke);

    public static readonly Puff Sparkles =
        new("Sparkles", new(Icons.Sparkles, Icons.Star) { Count = 8, Speed = 2.2f, Gravity = 0.25f, SpreadDegrees = 70 });
    public static readonly Puff Hearts = new("Hearts", new(Icons.RedHeart, Icons.SparklingHeart) { Count = 4, Seconds = 1.2f });
    public static readonly Puff Notes =
        new("Notes", new(Pictures.Common.Note1, Pictures.Common.Note2, Pictures.Common.Note3)
        {
            Count = 3,
            Seconds = 1.3f,
            Speed = 1.1f,
        });
    public static readonly Puff Drops =
        new("Drops", new(Icons.Droplet) { Count = 7, Size = 0.2f, Speed = 2.6f, Gravity = 0.8f, Seconds = 0.6f, PerSecond = 8 });
    public static readonly Puff Leaves =
        new("Leaves", new(Icons.LeafFlutteringInWind) { Count = 3, Size = 0.24f, Gravity = 0.3f, Seconds = 0.7f, SpreadDegrees = 60 });
    public static readonly Puff Bubbles = new("Bubbles", new(Pictures.Bathroom.Bubble1) { Seconds = 1.8f, Speed = 0.8f });
    public static readonly Puff WayHome =
        new("Goes home", new(Pictures.LivingRoom.WayHome) { Count = 1, Size = 0.7f, Speed = 0.9f, Seconds = 1.7f, SpreadDegrees = 8 });

    public static readonly Puff Confetti = new(
        "Confetti",
        new(Pictures.Ui.Confetti1, Pictures.Ui.Confetti2, Pictures.Ui.Confetti3, Pictures.Ui.Confetti4, Pictures.Ui.Confetti5)
        {
            Count = 24,
            Size = 0.22f,
            Speed = 4,
            Gravity = 0.5f,
            Seconds = 1.5f,
        });

    private const float SOURCE_RADIUS = 0.12f; // units
    private const float PUFF_SECONDS = 0.1f; // how long it takes until all particles of a puff have started

    // After this time, a stream begins anew with a whole puff, which a child should never see.
    private const float STREAM_SECONDS = 3600;

    private const float MAX_LEAN_DEGREES = 20; // of a picture at its start, to either side

    // The slowest and the smallest particle, as shares of the recipe's speed and size. Each particle is a little different.
    private const float LEAST_SPEED = 0.6f;
    private const float LEAST_SIZE = 0.7f;

    private readonly Recipe _recipe;

    public Puff(string name, Recipe recipe) : base($"Puffs/{name}", () => MakeTemplate(name, recipe)) => _recipe = recipe;

    /// <summary>Adds a component to a piece that puffs whenever it is played.</summary>
    public ParticleSystemEntity AddTo(Piece source)
    {
        ParticleSystemEntity entity = source.Add<ParticleSystemEntity>();
        entity.template = Value;
        entity.autoCreate = false; // only once it is played for the first time
        entity.autoPlay = false;
        entity.loop = false;
        entity.lifetime = Always(_recipe.Seconds);
        entity.duration = PUFF_SECONDS;
        entity.rate = Vector2.Zero; // all particles come at once, as the template says
        entity.speed = new Vector2(LEAST_SPEED, 1) * _recipe.Speed;
        entity.size = new Vector2(LEAST_SIZE, 1) * _recipe.Size;
        entity.gravity = Always(_recipe.Gravity);
        entity.space = ParticleSpace.World;
        entity.scaleMode = ParticleScaling.Shape;
        entity.startColor = Color.Hex(_recipe.Tint);
        entity.endColor = Color.Hex(_recipe.Tint);
        entity.shape = ParticleShapeType.Cone;
        entity.shapeRadius = SOURCE_RADIUS;
        entity.shapeAngle = _recipe.SpreadDegrees;
        return entity;
    }

    /// <summary>Adds a component to a piece that gives off particles from when it is played until it is stopped.</summary>
    /// <param name="perSecond">How many come each second. By default, the recipe says so.</param>
    public ParticleSystemEntity StreamFrom(Piece source, float? perSecond = null)
    {
        ParticleSystemEntity stream = AddTo(source);
        stream.autoCreate = true;
        stream.loop = true;
        stream.rate = Always(perSecond ?? _recipe.PerSecond);
        stream.duration = STREAM_SECONDS;
        return stream;
    }

    /// <summary>Makes a range for a setting that is the same for all particles.</summary>
    internal static Vector2 Always(float value) => new(value, value);

    private static Recipe Crumbs(Picture crumb) =>
        new(crumb) { Count = 14, Size = 0.11f, Speed = 3.2f, Gravity = 1, Seconds = 0.6f, SpreadDegrees = 40, PerSecond = 8 };

    /// <summary>
    /// Makes the object that is copied wherever this puff flies. A copy puffs once and then destroys itself, because nothing else removes
    /// the dust of a floor.
    /// </summary>
    private static ParticleSystem MakeTemplate(string name, Recipe recipe)
    {
        ParticleSystem system = new GameObject(name).AddComponent<ParticleSystem>();
        ParticleMain main = system.Main;
        main.StartLifetime = recipe.Seconds;
        main.Duration = PUFF_SECONDS;
        main.Loops = false;
        main.StopAction = ParticleStopAction.Destroy;
        main.StartColor = Color.Hex(recipe.Tint);
        main.StartSpeed = new ParticleValue(recipe.Speed * LEAST_SPEED, recipe.Speed);
        main.StartSize = new ParticleValue(recipe.Size * LEAST_SIZE, recipe.Size);
        main.GravityModifier = recipe.Gravity;
        main.StartAngle = new ParticleValue(-MAX_LEAN_DEGREES, MAX_LEAN_DEGREES);
        main.StartSpin = new ParticleValue(-recipe.SpinDegreesPerSecond, recipe.SpinDegreesPerSecond);
        main.Space = ParticleSpace.World;
        system.Emission.RateOverTime = 0;
        system.Emission.Burst = recipe.Count;
        system.Shape.Type = ParticleShapeType.Cone;
        system.Shape.Radius = SOURCE_RADIUS;
        system.Shape.Angle = recipe.SpreadDegrees;
        system.Shape.Rotation = -recipe.LeanDegrees;
        system.ForceOverLife.Acceleration = recipe.Wind;
        system.ColorOverLife = Gradient.Fading(recipe.Opacities);
        system.SizeOverLife = AnimationCurve.Through(recipe.Sizes);
        system.Renderer.Sprites = [.. recipe.Looks.Select(picture => picture.Value)];
        system.Renderer.SortingOrder = recipe.SortingOrder;
        return system;
    }

    /// <summary>What a puff looks like, and how it flies.</summary>
    /// <param name="Looks">The pictures, of which each particle shows one by chance.</param>
    public sealed record Recipe(params Picture[] Looks)
    {
        /// <summary>Soft clouds of steam, which swell and fade as they rise.</summary>
        public static Recipe Vapour => new(Pictures.Common.Vapour1, Pictures.Common.Vapour2, Pictures.Common.Vapour3)
        {
            Count = 3,
            PerSecond = 3,
            Size = 0.9f,
            Speed = 0.65f,
            Seconds = 2.2f,
            SpreadDegrees = 18,
            SpinDegreesPerSecond = 25,
            Sizes = [(0, 0.3f), (1, 1)],
            Opacities = [(0, 0), (0.15f, 1), (0.5f, 0.8f), (1, 0)],
        };

        public static Recipe Smoke => Vapour with { Tint = 0xb9aec6 };

        public int Count { get; init; } = 5; // in a puff

        public float PerSecond { get; init; } = 3; // in a stream

        public int Tint { get; init; } = 0xffffff;

        public float Size { get; init; } = 0.34f; // units

        public float Speed { get; init; } = 1.5f; // units a second

        public float Gravity { get; init; } // 1 for that of a thing that falls

        public float Seconds { get; init; } = 0.9f;

        public float SpreadDegrees { get; init; } = 35; // to either side of straight up

        public float LeanDegrees { get; init; } // clockwise from straight up

        public Vector2 Wind { get; init; } // an acceleration in units per second squared

        public float SpinDegreesPerSecond { get; init; } // at most, either way

        /// <summary>How large each particle is over its life, as shares of <see cref="Size"/>. Its life lasts from 0 to 1.</summary>
        public (float Time, float Size)[] Sizes { get; init; } = [(0, 0.4f), (0.25f, 1), (1, 1)];

        /// <summary>How opaque each particle is over its life, from 0 to 1.</summary>
        public (float Time, float Alpha)[] Opacities { get; init; } = [(0, 1), (0.6f, 1), (1, 0)];

        /// <summary>The sorting order: particles with a higher one are in front.</summary>
        public int SortingOrder { get; init; }
    }
}
