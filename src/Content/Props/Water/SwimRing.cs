using static Content.Pictures.Pool;

namespace Content.Water;

/// <summary>A ring to sit in, or an air bed to sit on. In a pool it floats with whoever is on it.</summary>
public sealed record SwimRing(Toy Toy, Holder Place)
{
    /// <summary>It floats, is worn round the body, and hangs where somebody may need it.</summary>
    public static readonly ToyKind RingBuoy = new(Icons.RingBuoy, Stuff.Plastic, 72, Sounds.Tap.Boing)
    {
        Powers = toy => toy.Floats().WornRoundTheNeck(wide: 130).Tapped.Hops(height: 22),
    };

    public static SwimRing Coral => Ring("Swim ring", SwimRingCoralBack, SwimRingCoralFront, Sounds.Toy.Squeak);

    public static SwimRing Doughnut => Ring("Doughnut ring", SwimRingDoughnutBack, SwimRingDoughnutFront, Sounds.Food.Munch[0]);

    public static SwimRing Duck => Ring("Duck ring", SwimRingDuckBack, SwimRingDuckFront, Sounds.Animal.Duck);

    public static SwimRing BlueBed => AirBed("Blue air bed", AirBedSeaBack, AirBedSeaFront);

    public static SwimRing RedBed => AirBed("Red air bed", AirBedCoralBack, AirBedCoralFront);

    /// <summary>Puts it somewhere, and gives the place on it.</summary>
    public Holder On(ToyHolder home, float x = 0, float y = 0)
    {
        home.Take(Toy, x, y);
        return Place;
    }

    private static SwimRing Ring(string name, Picture back, Picture front, SoundAsset says) => Make(name, says, look =>
    {
        Holder hole = look.Layers(back).Seat(0, 14, width: 150);
        look.Put(front);
        return hole;
    });

    private static SwimRing AirBed(string name, Picture back, Picture front) =>
        Make(name, Sounds.Tap.Cushion, look => look.Layers(back, front).Seat(10, -18, width: 250));

    private static SwimRing Make(string name, SoundAsset says, Func<Piece, Holder> layOut)
    {
        Holder place = null!;
        var toy = new Toy(name, Stuff.Plastic, look => place = layOut(look).Sounding(Sounds.Tap.Boing));
        return new SwimRing(toy.Bulky().Floats().Says(says), place);
    }
}
