using static Content.Pictures.Cooking;
using Size = Framework.Extensions.LiquidItemBase.LiquidVolume;

namespace Content.Cooking;

/// <summary>A kettle that steams and whistles on a stove. Through a window one sees the water in it.</summary>
public static class Kettles
{
    // The end of the spout, in pixels from the kettle's foot.
    private const float SPOUT_X = 76;
    private const float SPOUT_Y = -76;

    private static readonly LiquidLook _inKettle = new(KettleLiquid, KettleSurface, Foam: null, Level: 52);

    private static readonly Puff _steam = new("Kettle's steam", Puff.Recipe.Vapour with { Size = 0.7f, SpreadDegrees = 10 });

    public static readonly ToyKind Kettle = new(KettleBack, Stuff.Metal) { Name = "Kettle", SetUp = SetUp };

    private static void SetUp(Toy kettle)
    {
        kettle.BecomesClearVessel(Size.Large, _inKettle, KettleFront, spout: (SPOUT_X, SPOUT_Y));
        kettle.FitsInto(SocketTagValues.KITCHEN_STOVE);
        kettle.Root.Add<DataHolderString>().values = [Stove.KettleDataHolderStringValue]; // the stove knows a kettle by this word

        // The stove executes the action when the water boils.
        Piece steam = kettle.Look.AddGroup("Steam", SPOUT_X + 2, SPOUT_Y - 4);
        _steam.StreamFrom(steam);
        kettle.Root.Add<ActionParticleSystemControl>().target = steam.Transform;
    }
}
