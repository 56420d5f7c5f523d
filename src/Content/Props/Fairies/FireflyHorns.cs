using static Content.Pictures.Campsite;

namespace Content.Fairies;

/// <summary>
/// A toy horn with a place for one of the <see cref="Gems"/>. While a finger carries the horn, fireflies in the gem's colour swarm out of
/// it.
/// </summary>
public static class FireflyHorns
{
    private static readonly Puff _fireflies = new("Fireflies", new(Firefly1, Firefly2)
    {
        Count = 2,
        Size = 0.45f,
        Speed = 1.2f,
        Seconds = 2.6f,
        SpreadDegrees = 60,
        SpinDegreesPerSecond = 30,
        SortingOrder = 10,
    });

    /// <summary>Adds a horn with a yellow gem in it, with its pivot at this position.</summary>
    public static Toy AddFireflyHorn(this ToyHolder holder, float x, float y)
    {
        // These are set by the function below, which the constructor of the toy calls.
        Piece shape = null!;
        Holder gemPlace = null!;
        Toy horn = holder.AddToy("Firefly horn", Stuff.LightMetal, x, y, look =>
        {
            shape = look.AddGroup("Horn").Scaled(0.66f).Layers(Horn);
            Piece gemSpot = shape.AddGroup("Gem's place", -6, 26);
            Rect reach = Board.Box(0, 0, width: 130, height: 130); // much larger than a gem, for small fingers
            gemPlace = new Holder(gemSpot, reach, Gems.GemTag).DropsOldestWhenFull();
        });
        gemPlace.AddToy(Gems.New(GemYellow, Color.Hex(0xffd02e)));
        horn.KeptOutOf(SocketTagValues.CONTAINER_BAG).SoundsWhenTapped(Sounds.Camp.FireflyHorn).Tapped.Puffs(Puff.Notes, 60, -40);

        Piece mouth = shape.AddGroup("Mouth", 84, -56).Glowing();
        horn.Root.Add<DataHolderString>().values = [CorvelleSecondHorn.hornData]; // by which the component finds the horn
        CorvelleSecondHorn swarming = horn.Root.Add<CorvelleSecondHorn>();
        swarming.fireflies = [_fireflies.StreamFrom(mouth, perSecond: 9)]; // it gives them the colour of the gem
        return horn;
    }
}
