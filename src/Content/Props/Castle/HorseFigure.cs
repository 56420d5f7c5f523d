using Content.Animals;
using static Content.Pictures.Stable;

namespace Content.Castle;

/// <summary>The body of a castle horse, put together from white pictures that take its colours.</summary>
internal sealed class HorseFigure
{
    /// <summary>The tag of plumes and bows, which a horse wears on its head.</summary>
    public static readonly Asset<SocketTag> Headdress = SocketTagValues.DefineTag("HORSE_HEADDRESS");

    private static readonly Muzzle _muzzle = new(HorseHead, HorseEyes, HorseEyesHappy, HorseMouth, HorseMouthOpen, MouthAt: (12, 24));

    /// <summary>Adds the parts of a horse to an empty picture.</summary>
    /// <remarks>
    /// All positions are those of a horse, in pixels from the ground between its hoofs. <see cref="Breed.At"/> turns them into those of the
    /// breed. Parts are added in the order in which they are drawn, the hindmost first.
    /// </remarks>
    /// <param name="horn">The colour of the horn; null for a horse without one.</param>
    /// <param name="onBody">Adds what is drawn on the body, below the saddle and the mane.</param>
    public HorseFigure(Piece look, Breed breed, Color coat, Color mane, Color? horn = null, Action<Piece>? onBody = null)
    {
        (float tailX, float tailY) = breed.At(horseX: -74, horseY: -128);
        Tail = look.Put(breed.Tail, tailX, tailY).Tinted(mane);
        Piece farFrontLeg = AddLeg(breed.FarFrontLeg, 66, -85);
        Piece farBackLeg = AddLeg(breed.FarBackLeg, -32, -85);
        Piece body = look.Put(breed.Body).Tinted(coat); // its pivot is on the ground
        Piece backLeg = AddLeg(breed.BackLeg, -50, -84);
        Piece frontLeg = AddLeg(breed.FrontLeg, 50, -84);
        onBody?.Invoke(look);

        (float backX, float backY) = breed.At(horseX: -4, horseY: -136);
        look.AddSaddleSpot(backX, backY);
        Back = look.AddSeat(backX, backY - 10, width: 110);
        Piece hair = look.Put(breed.Mane).Tinted(mane);

        (float headX, float headY) = breed.At(horseX: 76, horseY: -196);
        Head = look.AddGroup("Head", headX, headY);
        Piece[] hornOrNone = horn is { } hornColor ? [Head.Put(HorseHorn).Tinted(hornColor)] : [];
        Piece face = Head.Put(HorseHead).Tinted(coat);
        _muzzle.AddTo(Head.Layers(HorseFace));
        Piece forelock = Head.Put(HorseForelock).Tinted(mane);
        new Holder(Head.AddGroup("Headdress", 12, -76), Board.Box(0, -20, width: 110, height: 90), Headdress)
            .DropsOldestWhenFull().ReceivesWithSound(Sounds.Handling.Snap);
        FromTailToHorn = [Tail, backLeg, farBackLeg, body, frontLeg, farFrontLeg, hair, face, forelock, .. hornOrNone];

        // The position is that of the hip or the shoulder.
        Piece AddLeg(Picture picture, float horseX, float horseY)
        {
            (float x, float y) = breed.At(horseX, horseY);
            Piece leg = look.Put(picture, x, y).Tinted(coat);
            look.Put(HorseHoof, x, y + breed.LegLength);
            return leg;
        }
    }

    public Piece Tail { get; }

    public Piece Head { get; }

    /// <summary>The place of a rider.</summary>
    public Holder Back { get; }

    /// <summary>
    /// All parts that have a colour, in the order in which new colours run over a unicorn: the tail, two legs, the body, the other two
    /// legs, the mane, the face, the forelock and, if there is one, the horn. <see cref="Unicorns"/> knows the parts by their indices.
    /// Saved places contain these, so the order can't be changed.
    /// </summary>
    public Piece[] FromTailToHorn { get; }

    /// <summary>Makes a plume or a bow, which horses wear on their heads, and people in their hair.</summary>
    public static Toy NewHeaddress(Picture picture) => Toy.FromPicture(picture, Stuff.Cloth).WornInTheHair().FitsInto(Headdress);

    /// <summary>The pictures and the shape of a breed.</summary>
    /// <param name="Size">The size of all but the legs, as a share of a horse's.</param>
    public sealed record Breed(
        Picture Tail, Picture FarFrontLeg, Picture FarBackLeg, Picture Body, Picture BackLeg, Picture FrontLeg, Picture Mane,
        float LegLength, float Size)
    {
        private const float HORSE_LEG_LENGTH = 84; // pixels from the hips to the ground

        public static readonly Breed Horse = new(
            HorseTail, HorseLegFrontFar, HorseLegBackFar, HorseBody, HorseLegBack, HorseLegFront, HorseMane,
            HORSE_LEG_LENGTH, Size: 1);
        public static readonly Breed Pony = new(
            PonyTail, PonyLegFrontFar, PonyLegBackFar, PonyBody, PonyLegBack, PonyLegFront, PonyMane, LegLength: 58, Size: 0.84f);

        /// <summary>The point of this breed that corresponds to a point of a horse.</summary>
        public (float X, float Y) At(float horseX, float horseY)
        {
            float aboveHips = -horseY - HORSE_LEG_LENGTH;
            return (horseX * Size, -(LegLength + aboveHips * Size));
        }
    }
}
