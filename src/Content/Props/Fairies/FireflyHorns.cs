using static Content.Pictures.Campsite;

namespace Content.Fairies;

/// <summary>A horn with a place for a gem. While it is carried about, fireflies of that colour swarm out of it.</summary>
public static class FireflyHorns
{
    // As it is drawn; fireflies a second.
    private const float SIZE = 0.66f;
    private const float SWARM = 9;

    private static readonly Puff _fireflies = new("Fireflies", new(Firefly1, Firefly2)
    {
        Count = 2,
        Size = 0.45f,
        Speed = 1.2f,
        Seconds = 2.6f,
        Fan = 60,
        Spin = 30,
        Order = 10,
    });

    /// <summary>Adds one with a yellow gem in it.</summary>
    public static Toy AddFireflyHorn(this ToyHolder holder, float x, float y)
    {
        Piece shape = null!;
        Holder place = null!;
        Toy horn = holder.Toy("Firefly horn", Stuff.LightMetal, x, y, look =>
        {
            shape = look.Thing("Horn").Scaled(SIZE).Layers(Horn);
            place = new Holder(shape.Thing("Gem's place", -6, 26), Board.Box(0, 0, 130, 130), Gems.Place).Swapping();
        });
        place.Take(Gems.New(GemYellow, Color.Hex(0xffd02e)));
        horn.Untagged(SocketTagValues.CONTAINER_BAG).Says(Sounds.Camp.Horn).Tapped.Puffs(Puff.Notes, 60, -40);

        Piece mouth = shape.Thing("Mouth", 84, -56).Glowing();
        horn.Root.Add<DataHolderString>().values = [CorvelleSecondHorn.hornData];
        horn.Root.Add<CorvelleSecondHorn>().fireflies = [_fireflies.StreamFrom(mouth, SWARM)];
        return horn;
    }
}
