using Content.Animals;
using static Content.Pictures.Stable;

namespace Content.Castle;

/// <summary>How a horse of the castle is put together from white pictures, in its own colours.</summary>
internal sealed class HorseFigure
{
    public static readonly Asset<SocketTag> Headdress = SocketTagValues.DefineTag("HORSE_HEADDRESS");

    private static readonly Muzzle _muzzle = new(HorseHead, HorseEyes, HorseEyesHappy, HorseMouth, HorseMouthOpen, (12, 24));

    /// <param name="onBody">Adds what is drawn on its body, below saddle and mane.</param>
    public HorseFigure(Piece look, Breed breed, Color coat, Color mane, Color? horn = null, Action<Piece>? onBody = null)
    {
        Tail = PutAt(breed.Tail, -74, -128, mane);
        Piece farFrontLeg = PutLeg(breed.FarFrontLeg, 66, -85);
        Piece farBackLeg = PutLeg(breed.FarBackLeg, -32, -85);
        Piece body = look.Put(breed.Body).Tinted(coat);
        Piece backLeg = PutLeg(breed.BackLeg, -50, -84);
        Piece frontLeg = PutLeg(breed.FrontLeg, 50, -84);
        onBody?.Invoke(look);

        (float x, float y) = breed.At(-4, -136);
        look.SaddlePlace(x, y);
        Back = look.Seat(x, y - 10, width: 110);
        Piece hair = look.Put(breed.Mane).Tinted(mane);

        (x, y) = breed.At(76, -196);
        Head = look.Thing("Head", x, y);
        Piece[] horns = horn is { } colour ? [Head.Put(HorseHorn).Tinted(colour)] : [];
        Piece face = Head.Put(HorseHead).Tinted(coat);
        _muzzle.AddTo(Head.Layers(HorseFace));
        Piece forelock = Head.Put(HorseForelock).Tinted(mane);
        new Holder(Head.Thing("Headdress", 12, -76), Board.Box(0, -20, 110, 90), Headdress).Swapping().Sounding(Sounds.Handle.Snap);
        FromTailToHorn = [Tail, backLeg, farBackLeg, body, frontLeg, farFrontLeg, hair, face, forelock, .. horns];

        Piece PutAt(Picture picture, float x, float y, Color colour)
        {
            (x, y) = breed.At(x, y);
            return look.Put(picture, x, y).Tinted(colour);
        }

        Piece PutLeg(Picture picture, float x, float y)
        {
            Piece leg = PutAt(picture, x, y, coat);
            (x, y) = breed.At(x, y);
            look.Put(HorseHoof, x, y + breed.LegLength);
            return leg;
        }
    }

    public Piece Tail { get; }

    public Piece Head { get; }

    /// <summary>Where a rider sits.</summary>
    public Holder Back { get; }

    /// <summary>All that has a colour.</summary>
    public Piece[] FromTailToHorn { get; }

    /// <summary>A plume or a bow, which any horse wears on its head, and whoever else likes it.</summary>
    public static Toy NewHeaddress(Picture picture) => Toy.Loose(picture, Stuff.Cloth).WornInTheHair().Tagged(Headdress);

    /// <param name="Size">How large it is beside a horse, from the ground up.</param>
    public sealed record Breed(
        Picture Tail, Picture FarFrontLeg, Picture FarBackLeg, Picture Body, Picture BackLeg, Picture FrontLeg, Picture Mane,
        float LegLength, float Size)
    {
        public static readonly Breed Horse = new(
            HorseTail, HorseLegFrontFar, HorseLegBackFar, HorseBody, HorseLegBack, HorseLegFront, HorseMane, HORSE_LEG, Size: 1);
        public static readonly Breed Pony = new(
            PonyTail, PonyLegFrontFar, PonyLegBackFar, PonyBody, PonyLegBack, PonyLegFront, PonyMane, LegLength: 58, Size: 0.84f);

        private const float HORSE_LEG = 84;

        /// <summary>Where it has what a horse has at that point.</summary>
        public (float X, float Y) At(float x, float y) => (x * Size, (y + HORSE_LEG) * Size - LegLength);
    }
}
