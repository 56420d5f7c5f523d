using static Content.Pictures.Cooking;
using Size = Framework.Extensions.LiquidItemBase.LiquidVolume;

namespace Content.Cooking;

/// <summary>A kettle with a window for its water, which steams and whistles on a stove.</summary>
public static class Kettles
{
    private static readonly LiquidLook _inKettle = new(KettleLiquid, KettleSurface, Foam: null, 52);

    private static readonly Puff _steam = new("Kettle's steam", new(KettleSteam1, KettleSteam2, KettleSteam3)
    {
        Count = 1,
        Size = 0.5f,
        Speed = 0.8f,
        Seconds = 1.1f,
        Fan = 12,
    });

    public static Toy Kettle(this ToyHolder holder, float x, float y = 0)
    {
        Toy kettle = Glassware.Vessel("Kettle", Stuff.Metal, Size.Large, KettleBack, _inKettle, KettleFront, spout: (76, -76));
        kettle.Tagged(SocketTagValues.KITCHEN_STOVE).Root.Add<DataHolderString>().values = [Stove.KettleDataHolderStringValue];

        Piece spout = kettle.Look.Thing("Steam", 78, -80);
        _steam.StreamFrom(spout, perSecond: 3);
        kettle.Root.Add<ActionParticleSystemControl>().target = spout.Transform;
        return holder.Take(kettle, x, y);
    }
}
