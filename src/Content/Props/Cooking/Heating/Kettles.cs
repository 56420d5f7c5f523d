using static Content.Pictures.Cooking;
using Size = Framework.Extensions.LiquidItemBase.LiquidVolume;

namespace Content.Cooking;

/// <summary>A kettle that steams and whistles on a stove. Through a window one sees the water in it.</summary>
public static class Kettles
{
    private static readonly LiquidLook _inKettle = new(KettleLiquid, KettleSurface, Foam: null, Level: 52);

    private static readonly Puff _steam = new("Kettle's steam", Puff.Recipe.Vapour with { Size = 0.7f, SpreadDegrees = 10 });

    public static readonly ToyKind Kettle = new(KettleBack, Stuff.Metal) { Name = "Kettle", SetUp = SetUp };

    private static void SetUp(Toy kettle)
    {
        kettle.BecomesClearVessel(Size.Large, _inKettle, KettleFront, spout: (76, -76));
        kettle.FitsInto(SocketTagValues.KITCHEN_STOVE).Root.Add<DataHolderString>().values = [Stove.KettleDataHolderStringValue];

        Piece spout = kettle.Look.AddGroup("Steam", 78, -80);
        _steam.StreamFrom(spout);
        kettle.Root.Add<ActionParticleSystemControl>().target = spout.Transform;
    }
}
