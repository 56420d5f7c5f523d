using static Content.Pictures.LivingRoom;

namespace Content.Household;

/// <summary>Vases, for flowers, and to break.</summary>
public static class Vases
{
    public static Carrier New()
    {
        Holder neck = null!;
        var vase = new Toy("vase", Stuff.Glass, look =>
        {
            neck = look.Layers(VaseBack).Container(0, -90, width: 64, reach: 80, below: 90);
            look.Put(VaseFront);
        });
        vase.Untagged(SocketTagValues.CONTAINER_BAG).Breaks(Sounds.Break.China, VaseShard1, VaseShard2, VaseShard3);
        return new Carrier(vase, neck.Taking(SocketTagValues.CONTAINER_BAG).For(3));
    }
}
