using static Content.Pictures.Phone;

namespace Content;

/// <summary>The particles of the phone's fruit game (<see cref="FruitGame"/>): juice, smoke, and the trail of the blade.</summary>
internal static class FruitPuffs
{
    /// <summary>The trail of the blade.</summary>
    public static readonly Puff Trail = new("Blade", new Puff.Recipe
    {
        Count = 0, // particles come only while the blade moves
        Size = 0.42f,
        Speed = 0,
        Seconds = 0.22f,
        Sizes = [(0, 1), (1, 0.25f)],
        SortingOrder = FruitGame.BLADE_ORDER,
    });

    public static readonly Puff Splash = new("Fruit splash", new Puff.Recipe(Splash1, Splash2, Splash3)
    {
        Count = 2,
        Size = 2,
        Speed = 0.2f,
        Seconds = 0.35f,
        SpinDegreesPerSecond = 30,
        SortingOrder = FruitGame.SPLASH_ORDER,
    });

    public static readonly Puff Drops = new("Fruit drops", new Puff.Recipe(JuiceDrop)
    {
        Count = 12,
        Size = 0.2f,
        Speed = 5,
        Gravity = 0.8f,
        Seconds = 0.8f,
        SpreadDegrees = 80,
        SpinDegreesPerSecond = 90,
        SortingOrder = FruitGame.SPLASH_ORDER,
    });

    /// <summary>The stain that a sliced fruit leaves on the background.</summary>
    public static readonly Puff Stain = new("Fruit stain", new Puff.Recipe(Pictures.Phone.Stain)
    {
        Count = 1,
        Size = 2.4f,
        Speed = 0.02f,
        Seconds = 3,
        Sizes = [(0, 0.5f), (0.06f, 1), (1, 1)],
        SortingOrder = FruitGame.STAIN_ORDER,
    });

    public static readonly Puff BombBurst = new("Bomb burst", new Puff.Recipe(Pictures.Phone.BombBurst)
    {
        Count = 1,
        Size = 4.6f,
        Speed = 0.02f,
        Seconds = 0.6f,
        Sizes = [(0, 0.2f), (0.2f, 1), (1, 1.1f)],
        SortingOrder = FruitGame.SPLASH_ORDER,
    });

    public static readonly Puff BombSmoke = new("Bomb smoke", new Puff.Recipe(Pictures.Common.Dust)
    {
        Count = 10,
        Size = 0.9f,
        Speed = 2.4f,
        Seconds = 1.2f,
        SpreadDegrees = 90,
        SortingOrder = FruitGame.SPLASH_ORDER,
    });

    /// <summary>The sign that praises a child who has sliced several fruits in one stroke.</summary>
    public static readonly Puff Combo = new("Fruit combo", new Puff.Recipe(Pictures.Phone.Combo)
    {
        Count = 1,
        Size = 2.6f,
        Speed = 1.4f,
        Seconds = 0.9f,
        SpreadDegrees = 0,
        Sizes = [(0, 0.3f), (0.15f, 1.15f), (0.25f, 1), (1, 1)],
        SortingOrder = FruitGame.BLADE_ORDER,
    });
}
