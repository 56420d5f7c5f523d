using static Content.Pictures.Pool;

namespace Content.Water;

/// <summary>Swimming rings to sit in, and air beds to sit on. In a pool, they float about with the person who sits there.</summary>
public static class SwimRings
{
    public static readonly ToyKind Coral = Ring("Swim ring", SwimRingCoralBack, SwimRingCoralFront, Sounds.Toy.Squeak);
    public static readonly ToyKind Doughnut = Ring("Doughnut ring", SwimRingDoughnutBack, SwimRingDoughnutFront, Sounds.Food.Munch[0]);
    public static readonly ToyKind Duck = Ring("Duck ring", SwimRingDuckBack, SwimRingDuckFront, Sounds.Animal.Duck);

    public static readonly ToyKind BlueBed = AirBed("Blue air bed", AirBedSeaBack, AirBedSeaFront);
    public static readonly ToyKind RedBed = AirBed("Red air bed", AirBedCoralBack, AirBedCoralFront);

    /// <summary>A ring buoy for somebody who has fallen into the water. It can be worn.</summary>
    public static readonly ToyKind Buoy = new(Icons.RingBuoy, Stuff.Plastic, Height: 72, Sounds.Tap.Boing)
    {
        SetUp = toy => toy.Floats().WornRoundTheNeck(width: 130).Tapped.Hops(height: 22),
    };

    private static ToyKind Ring(string name, Picture back, Picture front, SoundAsset sound) => Seating(name, back, sound, look =>
    {
        Holder hole = look.AddSeat(0, 14, width: 150);
        look.Put(front);
        return hole;
    });

    private static ToyKind AirBed(string name, Picture back, Picture front) =>
        Seating(name, back, Sounds.Tap.Cushion, look => look.Layers(front).AddSeat(10, -18, width: 250));

    /// <param name="back">The picture behind the person.</param>
    /// <param name="sound">Heard at a tap.</param>
    /// <param name="layOut">Adds the seat and the picture before it, and returns the seat.</param>
    private static ToyKind Seating(string name, Picture back, SoundAsset sound, Func<Piece, Holder> layOut) =>
        new(back, Stuff.Plastic, Height: 0, sound)
        {
            Name = name,
            SetUp = toy => toy.HasInside(look => layOut(look).ReceivesWithSound(Sounds.Tap.Boing)).Bulky().Floats(),
        };
}
