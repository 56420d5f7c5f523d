using static Content.Pictures.Cooking;
using Size = Framework.Extensions.LiquidItemBase.LiquidVolume;

namespace Content.Cooking;

/// <summary>
/// Vessels that show what is in them, as they are drawn or so many pixels high. They come empty:
/// <c>table.Glass(40).Holds(Drinks.Milk)</c>.
/// </summary>
public static class Glassware
{
    private static readonly LiquidLook _inGlass = new(GlassLiquid, GlassSurface, GlassFoam, 51) { Rim = 64 };
    private static readonly LiquidLook _inMug = new(MugLiquid, MugSurface, MugFoam, 41) { Rim = 54 };
    private static readonly LiquidLook _inJug = new(JugLiquid, JugSurface, JugFoam, 78) { Rim = 100 };
    private static readonly LiquidLook _inBottle = new(BottleLiquid, BottleSurface, BottleFoam, 72);
    private static readonly LiquidLook _inCarton = new(MilkCartonLiquid, MilkCartonSurface, MilkCartonFoam, 56);

    extension(ToyHolder holder)
    {
        public Toy Glass(float x = 0, float y = 0, float high = 0) => holder.Take(NewGlass(high), x, y);

        public Toy Mug(float x = 0, float y = 0, float high = 0) => holder.Take(NewMug(high), x, y);

        /// <summary>The largest, with a spout to the left.</summary>
        public Toy Jug(float x = 0, float y = 0, float high = 0) => holder.Take(NewJug(high), x, y);

        public Toy Bottle(float x = 0, float y = 0, float high = 0) => holder.Take(NewBottle(high), x, y);

        /// <summary>It has a window through which the milk is seen.</summary>
        public Toy MilkCarton(float x = 0, float y = 0, float high = 0) => holder.Take(NewMilkCarton(high), x, y);
    }

    // A dishwasher takes what is called a cup.
    public static Toy NewGlass(float high = 0) => Vessel("Glass cup", Stuff.Glass, Size.Small, GlassBack, _inGlass, GlassFront, (-22, -64), high);

    public static Toy NewMug(float high = 0) => Vessel("Mug cup", Stuff.Glass, Size.Small, MugBack, _inMug, MugFront, (-25, -54), high);

    public static Toy NewJug(float high = 0) => Vessel("Jug", Stuff.Glass, Size.Large, JugBack, _inJug, JugFront, (-54, -112), high);

    public static Toy NewBottle(float high = 0) => Vessel("Bottle", Stuff.Glass, Size.Medium, BottleBack, _inBottle, BottleFront, (-10, -112), high);

    public static Toy NewMilkCarton(float high = 0) =>
        Vessel("Milk carton", Stuff.Paper, Size.Medium, MilkCartonBack, _inCarton, MilkCartonFront, (-20, -98), high);

    /// <param name="spout">In pixels from its pivot.</param>
    public static Toy Vessel(
        string name, Stuff stuff, Size size, Picture back, LiquidLook liquid, Picture front, (float X, float Y) spout,
        float high = 0) => new Toy(name, stuff, look => look.Put(back))
        .SeeThrough(size, liquid, front, spout, high > 0 ? Board.Units(high) / MathF.Max(back.DrawnArea.Max.Y, front.DrawnArea.Max.Y) : 1);
}
