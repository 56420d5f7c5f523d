using static Content.Pictures.Pool;

namespace Content.Water;

/// <summary>Rings to sit in, and air beds to sit on. In a pool they float with whoever is on them.</summary>
public static class SwimRings
{
    public static readonly ToyKind Coral = Ring("Swim ring", SwimRingCoralBack, SwimRingCoralFront, Sounds.Toy.Squeak);
    public static readonly ToyKind Doughnut = Ring("Doughnut ring", SwimRingDoughnutBack, SwimRingDoughnutFront, Sounds.Food.Munch[0]);
    public static readonly ToyKind Duck = Ring("Duck ring", SwimRingDuckBack, SwimRingDuckFront, Sounds.Animal.Duck);

    public static readonly ToyKind BlueBed = AirBed("Blue air bed", AirBedSeaBack, AirBedSeaFront);
    public static readonly ToyKind RedBed = AirBed("Red air bed", AirBedCoralBack, AirBedCoralFront);

    /// <summary>It floats, is worn round the body, and hangs where somebody may need it.</summary>
    public static readonly ToyKind Buoy = new(Icons.RingBuoy, Stuff.Plastic, 72, Sounds.Tap.Boing)
    {
        Powers = toy => toy.Floats().WornRoundTheNeck(width: 130).Tapped.Hops(height: 22),
    };

    private static ToyKind Ring(string name, Picture back, Picture front, SoundAsset says) => Seating(name, back, says, look =>
    {
        Holder hole = look.Seat(0, 14, width: 150);
        look.Put(front);
        return hole;
    });

    private static ToyKind AirBed(string name, Picture back, Picture front) =>
        Seating(name, back, Sounds.Tap.Cushion, look => look.Layers(front).Seat(10, -18, width: 250));

    private static ToyKind Seating(string name, Picture back, SoundAsset says, Func<Piece, Holder> layOut) =>
        new(back, Stuff.Plastic, 0, says)
        {
            Name = name,
            Powers = toy => toy.Carries(look => layOut(look).Sounding(Sounds.Tap.Boing)).Bulky().Floats(),
        };
}
