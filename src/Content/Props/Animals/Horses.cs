using static Content.Pictures.Farm;

namespace Content.Animals;

/// <summary>
/// Horses, which can be carried about with a rider on their backs, and their saddles. They eat, wear hats and like to be brushed.
/// </summary>
public static class Horses
{
    private static readonly Muzzle _muzzle = new(HorseHead, HorseEyes, HorseEyelids, HorseMouth, HorseMouthOpen, MouthAt: (12, 24));

    /// <summary>The tag by which a saddle finds the backs and stands that take it.</summary>
    private static readonly Asset<SocketTag> _saddling = SocketTagValues.DefineTag("SADDLE");

    public static readonly ToyKind Saddle = new(Pictures.Farm.Saddle, Stuff.Cloth)
    {
        SetUp = toy => toy.FitsInto(_saddling).HangsOnHooks(),
    };
    public static readonly ToyKind BlueSaddle = Saddle with { Look = Pictures.Stable.SaddleBlue };
    public static readonly ToyKind RoseSaddle = Saddle with { Look = Pictures.Stable.SaddleRose };

    public static Toy NewHorse()
    {
        // These are set below, in the function that the constructor of the toy calls.
        Holder back = null!;
        Piece head = null!;
        Piece tail = null!;
        var horse = new Toy("Horse", Stuff.Heavy, look =>
        {
            // From back to front. The near legs come after the body, and the saddle and the rider after them.
            tail = look.Put(HorseTail, -74, -128);
            look.Put(HorseLegFrontFar, 66, -85);
            look.Put(HorseLegBackFar, -32, -85);
            look.Put(HorseBody);
            look.Put(HorseLegBack, -50, -84);
            look.Put(HorseLegFront, 50, -84);
            look.AddSaddleSpot(-4, -136);
            back = look.AddSeat(-4, -146, width: 110);
            head = _muzzle.AddTo(look, 76, -196);
        });
        return horse.BehavesLikeHorse(back, head, tail);
    }

    /// <summary>
    /// Makes a toy heavy, and lets it answer like a horse: it neighs and hops when a rider gets onto its back, and neighs and moves its
    /// head and tail when it is tapped or brushed.
    /// </summary>
    internal static Toy BehavesLikeHorse(this Toy horse, Holder back, Piece head, Piece tail)
    {
        back.GivenByFinger.Sounds(Sounds.Animal.Horse).Hops(horse.Look, height: 24);
        horse.Bulky().SoundsWhenTapped(Sounds.Animal.Horse).Tapped.Swings(head, degrees: 12).Swings(tail, degrees: 30);
        horse.Tickled.Sounds(Sounds.Animal.Horse).Swings(head, degrees: 12).Swings(tail, degrees: 30).PuffsFromTop(Puff.Hearts);
        return horse;
    }

    /// <summary>Adds a holder for one saddle. If another one is put there, the first falls down.</summary>
    internal static Holder AddSaddleSpot(this Piece horse, float x, float y)
    {
        Rect reach = Board.Box(0, 20, width: 130, height: 110);
        return new Holder(horse.AddGroup("Saddle's place", x, y), reach, _saddling).DropsOldestWhenFull()
            .ReceivesWithSound(Sounds.Handling.Snap);
    }
}
