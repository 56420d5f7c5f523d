using static Content.Pictures.Cooking;
using Size = Framework.Extensions.LiquidItemBase.LiquidVolume;

namespace Content.Cooking;

/// <summary>Vessels that show what is in them. They come empty: <c>table.Glass(40).Holds(Drinks.Milk)</c>.</summary>
public static class Glassware
{
    private static readonly LiquidLook _inGlass = new(GlassLiquid, GlassSurface, GlassFoam, 51);
    private static readonly LiquidLook _inMug = new(MugLiquid, MugSurface, MugFoam, 41);
    private static readonly LiquidLook _inJug = new(JugLiquid, JugSurface, JugFoam, 78);
    private static readonly LiquidLook _inBottle = new(BottleLiquid, BottleSurface, BottleFoam, 72);
    private static readonly LiquidLook _inCarton = new(MilkCartonLiquid, MilkCartonSurface, MilkCartonFoam, 56);

    extension(ToyHolder holder)
    {
        public Toy Glass(float x = 0, float y = 0) => holder.Take(NewGlass(), x, y);

        public Toy Mug(float x = 0, float y = 0) => holder.Take(NewMug(), x, y);

        /// <summary>The largest, with a spout to the left.</summary>
        public Toy Jug(float x = 0, float y = 0) => holder.Take(NewJug(), x, y);

        public Toy Bottle(float x = 0, float y = 0) => holder.Take(NewBottle(), x, y);

        /// <summary>It has a window through which the milk is seen.</summary>
        public Toy MilkCarton(float x = 0, float y = 0) => holder.Take(NewMilkCarton(), x, y);
    }

    public static Toy NewGlass() => Vessel("Glass", Stuff.Glass, Size.Small, GlassBack, _inGlass, GlassFront, (-22, -64));

    public static Toy NewMug() => Vessel("Mug", Stuff.Glass, Size.Small, MugBack, _inMug, MugFront, (-25, -54));

    public static Toy NewJug() => Vessel("Jug", Stuff.Glass, Size.Large, JugBack, _inJug, JugFront, (-54, -112));

    public static Toy NewBottle() => Vessel("Bottle", Stuff.Glass, Size.Medium, BottleBack, _inBottle, BottleFront, (-10, -112));

    public static Toy NewMilkCarton() =>
        Vessel("Milk carton", Stuff.Paper, Size.Medium, MilkCartonBack, _inCarton, MilkCartonFront, (-20, -98));

    /// <param name="spout">In pixels from its pivot.</param>
    public static Toy Vessel(
        string name, Stuff stuff, Size size, Picture back, LiquidLook liquid, Picture front, (float X, float Y) spout) =>
        new Toy(name, stuff, look => look.Put(back)).SeeThrough(size, liquid, front, spout);
}
