using Content.Plants;
using static Content.Pictures.LivingRoom;

namespace Content.Household;

/// <summary>Small things that people use about the house, such as a broom, a camera or a bell.</summary>
public static class HouseholdThings
{
    public static readonly ToyKind Broom = new(Icons.Broom, Stuff.Wood, Height: 104, Sounds.House.Scrub)
    {
        SetUp = toy => toy.Tapped.Swings(),
        GrippedAt = new(24, -78),
    };

    /// <summary>A camera, which flashes at a tap, and whenever somebody gets it.</summary>
    public static readonly ToyKind Camera = new(Icons.Camera, Stuff.Plastic, Height: 46, Sounds.House.Camera)
    {
        SetUp = toy =>
        {
            Piece flash = toy.Look.AddGroup("Flash", 0, -42).Glowing().Scaled(0.6f);
            flash.Put(Pictures.Studio.PhotoFlash).IgnoredByFingers();
            toy.UsedWhenGiven().Tapped.ShowsBriefly(flash, seconds: 0.25f);
        },
    };

    public static readonly ToyKind MantelpieceClock = new(Icons.MantelpieceClock, Stuff.Wood, Height: 56, Sounds.Clock.Chimes);

    /// <summary>A fire extinguisher, which puts out fires. It also waters plants.</summary>
    public static readonly ToyKind FireExtinguisher = new(Icons.FireExtinguisher, Stuff.Metal, Height: 76, Sounds.Water.Spray)
    {
        SetUp = toy => toy.TiltsOverLure(Soils.WATERING_LURE, tilt: 20, Sounds.Water.Spray, Puff.Steam, 30, -60).Waters()
            .Tapped.PuffsFromTop(Puff.Steam),
    };

    public static readonly ToyKind Thread = new(Icons.Thread, Stuff.Wood, Height: 44);
    public static readonly ToyKind Ruler = new(Icons.StraightRuler, Stuff.Wood, Height: 60);
    public static readonly ToyKind Magnet = new(Icons.Magnet, Stuff.Metal, Height: 44);
    public static readonly ToyKind NutAndBolt = new(Icons.NutAndBolt, Stuff.Metal, Height: 40, Sounds.Cellar.Ratchet)
    {
        SetUp = toy => toy.Tapped.Spins(),
    };

    /// <summary>A vase for three flowers. It breaks when it falls down.</summary>
    public static readonly ToyKind Vase = new(VaseBack, Stuff.Glass)
    {
        Name = "vase",
        SetUp = toy => toy.Carries(VaseFront, bottom: -90, capacity: 3).Breaks(Sounds.Break.China, VaseShard1, VaseShard2, VaseShard3),
    };

    /// <summary>A bell with a handle.</summary>
    public static readonly ToyKind Bell = new(Icons.Bell, Stuff.LightMetal, Height: 42, Sounds.Bell.Hand)
    {
        SetUp = toy => toy.UsedWhenGiven().Tapped.Swings(),
    };

    /// <summary>A bell that stands on the desk of a hotel or a shop.</summary>
    public static readonly ToyKind BellhopBell = new(Icons.BellhopBell, Stuff.LightMetal, Height: 38, Sounds.Bell.Desk)
    {
        SetUp = toy => toy.UsedWhenGiven(),
    };
}
