using static Content.Pictures.Cooking;
using Size = Framework.Extensions.LiquidItemBase.LiquidVolume;

namespace Content.Cooking;

/// <summary>
/// Vessels in which one sees the drink. They are empty until something is put in:
/// <code>
/// table.AddToy(Glassware.Mug, 40).Holds(Drinks.Milk);
/// </code>
/// </summary>
public static class Glassware
{
    // Levels and rims are pixels above the vessel's foot. Where no rim is given, the drink of a full vessel reaches up to the opening.
    private static readonly LiquidLook _inGlass = new(GlassLiquid, GlassSurface, GlassFoam, Level: 51) { RimHeight = 64 };
    private static readonly LiquidLook _inMug = new(MugLiquid, MugSurface, MugFoam, Level: 41) { RimHeight = 54 };
    private static readonly LiquidLook _inJug = new(JugLiquid, JugSurface, JugFoam, Level: 78) { RimHeight = 100 };
    private static readonly LiquidLook _inBottle = new(BottleLiquid, BottleSurface, BottleFoam, Level: 72);
    private static readonly LiquidLook _inCarton = new(MilkCartonLiquid, MilkCartonSurface, MilkCartonFoam, Level: 56);

    private static readonly LiquidLook _inBabyBottle =
        new(Pictures.Bedroom.BabyBottleLiquid, Pictures.Bedroom.BabyBottleSurface, Foam: null, Level: 31);

    // A dishwasher takes these two because their names contain the word "cup".
    public static readonly ToyKind Glass =
        Vessel("Glass cup", Stuff.Glass, Size.Small, GlassBack, _inGlass, GlassFront, spout: (-22, -64));
    public static readonly ToyKind Mug = Vessel("Mug cup", Stuff.Glass, Size.Small, MugBack, _inMug, MugFront, spout: (-25, -54));

    /// <summary>The largest of these vessels, with a spout on the left.</summary>
    public static readonly ToyKind Jug = Vessel("Jug", Stuff.Glass, Size.Large, JugBack, _inJug, JugFront, spout: (-54, -112));
    public static readonly ToyKind Bottle =
        Vessel("Bottle", Stuff.Glass, Size.Medium, BottleBack, _inBottle, BottleFront, spout: (-10, -112));

    /// <summary>A carton with a window through which one sees the milk.</summary>
    public static readonly ToyKind MilkCarton =
        Vessel("Milk carton", Stuff.Paper, Size.Medium, MilkCartonBack, _inCarton, MilkCartonFront, spout: (-20, -98));

    public static readonly ToyKind BabyBottle = Vessel("Baby's bottle", Stuff.Plastic, Size.Small,
        Pictures.Bedroom.BabyBottleBack, _inBabyBottle, Pictures.Bedroom.BabyBottleFront, spout: (0, -67));

    /// <summary>Makes a kind of vessel. Its drink is seen between a back and a front picture.</summary>
    /// <param name="spout">Where the vessel is poured and drunk from, in pixels from its pivot.</param>
    public static ToyKind Vessel(
        string name, Stuff stuff, Size size, Picture back, LiquidLook liquid, Picture front, (float X, float Y) spout) =>
        new(back, stuff) { Name = name, SetUp = toy => toy.BecomesClearVessel(size, liquid, front, spout) };
}
