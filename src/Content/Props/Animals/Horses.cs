using static Content.Pictures.Farm;

namespace Content.Animals;

/// <summary>
/// Horses, which can be carried about with a rider on their backs, and their saddles. They eat, wear hats and like to be brushed.
/// </summary>
public static class Horses
{
    private static readonly Muzzle _muzzle = new(HorseHead, HorseEyes, HorseEyelids, HorseMouth, HorseMouthOpen, MouthAt: (12, 24));

    /// <summary>The tag of backs and stands that take a saddle.</summary>
    private static readonly Asset<SocketTag> _saddleTag = SocketTagValues.DefineTag("SADDLE");

    public static readonly ToyKind Saddle = new(Pictures.Farm.Saddle, Stuff.Cloth)
    {
        SetUp = toy => toy.FitsInto(_saddleTag).HangsOnHooks(),
    };
    public static readonly ToyKind BlueSaddle = Saddle with { Look = Pictures.Stable.SaddleBlue };
    public static readonly ToyKind RoseSaddle = Saddle with { Look = Pictures.Stable.SaddleRose };

    public static Toy NewHorse()
    {
        (Toy horse, (Holder back, Piece head, Piece tail)) = Toy.WithParts("Horse", Stuff.Heavy, AddBody);
        return horse.BehavesLikeHorse(back, head, tail);
    }

    private static (Holder Back, Piece Head, Piece Tail) AddBody(Piece look)
    {
        // From back to front. The near legs come after the body, and the saddle and the rider after them.
        Piece tail = look.Put(HorseTail, -74, -128);
        look.Put(HorseLegFrontFar, 66, -85);
        look.Put(HorseLegBackFar, -32, -85);
        look.Put(HorseBody);
        look.Put(HorseLegBack, -50, -84);
        look.Put(HorseLegFront, 50, -84);
        look.AddSaddleSpot(-4, -136);
        Holder back = look.AddSeat(-4, -146, width: 110);
        Piece head = _muzzle.AddTo(look, 76, -196);
        return (back, head, tail);
    }

    /// <summary>
    /// Lets a toy answer like a horse: it neighs and hops when a rider gets onto its back, and neighs and moves its head and tail when it
    /// is tapped or brushed. It is too large for bags.
    /// </summary>
    internal static Toy BehavesLikeHorse(this Toy horse, Holder back, Piece head, Piece tail)
    {
        back.GivenByFinger.Sounds(Sounds.Animal.Horse).Hops(horse.Look, height: 24);
        horse.Bulky().SoundsWhenTapped(Sounds.Animal.Horse);
        horse.Tapped.Swings(head, degrees: 12).Swings(tail, degrees: 30);
        horse.Tickled().Sounds(Sounds.Animal.Horse).Swings(head, degrees: 12).Swings(tail, degrees: 30).PuffsFromTop(Puff.Hearts);
        return horse;
    }

    /// <summary>Adds a holder for one saddle. If another one is put there, the first falls down.</summary>
    internal static Holder AddSaddleSpot(this Piece horse, float x, float y)
    {
        Rect reach = Board.Box(0, 20, width: 130, height: 110);
        return new Holder(horse.AddGroup("Saddle's place", x, y), reach, _saddleTag).DropsOldestWhenFull()
            .ReceivesWithSound(Sounds.Handling.Snap);
    }
}
