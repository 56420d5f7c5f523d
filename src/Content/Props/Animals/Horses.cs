using static Content.Pictures.Farm;

namespace Content.Animals;

/// <summary>A horse that goes wherever it is carried, with a child on its back.</summary>
public static class Horses
{
    private static readonly Muzzle _muzzle = new(HorseHead, HorseEyes, HorseEyelids, HorseMouth, HorseMouthOpen, (12, 24));

    /// <summary>What a saddle goes onto.</summary>
    private static readonly Asset<SocketTag> _saddling = SocketTagValues.DefineTag("SADDLE");

    public static readonly ToyKind Saddle = new(Pictures.Farm.Saddle, Stuff.Cloth) { Powers = toy => toy.Tagged(_saddling).Hangs() };
    public static readonly ToyKind BlueSaddle = Saddle with { Look = Pictures.Stable.SaddleBlue };
    public static readonly ToyKind RoseSaddle = Saddle with { Look = Pictures.Stable.SaddleRose };

    public static Toy NewHorse()
    {
        Holder back = null!;
        Piece head = null!;
        Piece tail = null!;
        return new Toy("Horse", Stuff.Heavy, look =>
        {
            tail = look.Put(HorseTail, -74, -128);
            look.Put(HorseLegFrontFar, 66, -85);
            look.Put(HorseLegBackFar, -32, -85);
            look.Put(HorseBody);
            look.Put(HorseLegBack, -50, -84);
            look.Put(HorseLegFront, 50, -84);
            look.SaddlePlace(-4, -136);
            back = look.Seat(-4, -146, width: 110);
            head = _muzzle.AddTo(look, 76, -196);
        }).Neighs(back, head, tail);
    }

    /// <summary>It greets who gets onto its back, and answers a tap and a brush with head and tail.</summary>
    internal static Toy Neighs(this Toy horse, Holder back, Piece head, Piece tail)
    {
        back.Given.Sounds(Sounds.Animal.Horse).Hops(horse.Look, height: 24);
        horse.Bulky().Says(Sounds.Animal.Horse).Tapped.Swings(head, degrees: 12).Swings(tail, degrees: 30);
        horse.Tickled.Sounds(Sounds.Animal.Horse).Swings(head, degrees: 12).Swings(tail, degrees: 30).PuffsOver(Puff.Hearts);
        return horse;
    }

    /// <summary>Adds where a saddle goes; the next one takes its place.</summary>
    internal static Holder SaddlePlace(this Piece horse, float x, float y) =>
        new Holder(horse.Thing("Saddle's place", x, y), Board.Box(0, 20, 130, 110), _saddling).Swapping().Sounding(Sounds.Handle.Snap);
}
