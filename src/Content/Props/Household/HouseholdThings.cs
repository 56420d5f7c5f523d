using Content.Plants;
using static Content.Pictures.LivingRoom;

namespace Content.Household;

/// <summary>What is used about the house, and belongs to no larger thing.</summary>
public static class HouseholdThings
{
    public static readonly ToyKind Broom = new(Icons.Broom, Stuff.Wood, 104, Sounds.House.Scrub)
    {
        Powers = toy => toy.Tapped.Swings(),
        GrippedAt = new(24, -78),
    };
    public static readonly ToyKind Camera = new(Icons.Camera, Stuff.Plastic, 46, Sounds.House.Camera)
    {
        Powers = toy =>
        {
            Piece flash = toy.Look.Thing("Flash", 0, -42).Glowing().Scaled(0.6f);
            flash.Put(Pictures.Studio.PhotoFlash).IgnoredByFingers();
            toy.UsedWhenGiven().Tapped.Flashes(flash, seconds: 0.25f);
        },
    };
    public static readonly ToyKind MantelpieceClock = new(Icons.MantelpieceClock, Stuff.Wood, 56, Sounds.Clock.Chimes);
    public static readonly ToyKind FireExtinguisher = new(Icons.FireExtinguisher, Stuff.Metal, 76, Sounds.Water.Spray)
    {
        Powers = toy => toy.ReactsOver(Soils.SOIL, tilt: 20, Sounds.Water.Spray, Puff.Steam, 30, -60).Waters()
            .Tapped.PuffsOver(Puff.Steam),
    };

    public static readonly ToyKind Thread = new(Icons.Thread, Stuff.Wood, 44);
    public static readonly ToyKind Ruler = new(Icons.StraightRuler, Stuff.Wood, 60);
    public static readonly ToyKind Magnet = new(Icons.Magnet, Stuff.Metal, 44);
    public static readonly ToyKind NutAndBolt = new(Icons.NutAndBolt, Stuff.Metal, 40, Sounds.Cellar.Ratchet)
    {
        Powers = toy => toy.Tapped.Spins(),
    };

    /// <summary>For flowers, and to break.</summary>
    public static readonly ToyKind Vase = new(VaseBack, Stuff.Glass)
    {
        Name = "vase",
        Powers = toy => toy.Carries(VaseFront, bottom: -90, capacity: 3).Breaks(Sounds.Break.China, VaseShard1, VaseShard2, VaseShard3),
    };

    public static readonly ToyKind Bell = new(Icons.Bell, Stuff.LightMetal, 42, Sounds.Bell.Hand)
    {
        Powers = toy => toy.UsedWhenGiven().Tapped.Swings(),
    };
    public static readonly ToyKind BellhopBell = new(Icons.BellhopBell, Stuff.LightMetal, 38, Sounds.Bell.Desk)
    {
        Powers = toy => toy.UsedWhenGiven(),
    };
}
