using static Content.Pictures.Cooking;
using Size = Framework.Extensions.LiquidItemBase.LiquidVolume;

namespace Content.Cooking;

/// <summary>A kettle with a window for its water, which steams and whistles on a stove.</summary>
public static class Kettles
{
    private static readonly LiquidLook _inKettle = new(KettleLiquid, KettleSurface, Foam: null, 52);

    public static Toy Kettle(this ToyHolder holder, float x, float y = 0)
    {
        Toy kettle = Glassware.Vessel("Kettle", Stuff.Metal, Size.Large, KettleBack, _inKettle, KettleFront, spout: (76, -76));
        kettle.Tagged(SocketTagValues.KITCHEN_STOVE).Root.Add<DataHolderString>().values = [Stove.KettleDataHolderStringValue];

        Piece spout = kettle.Look.Thing("Steam", 78, -80);
        Puff.Steam.StreamFrom(spout);
        kettle.Root.Add<ActionParticleSystemControl>().target = spout.Transform;
        return holder.Take(kettle, x, y);
    }
}
