using Content.Art;
using Content.Toys;
using static Content.Pictures.Street;

namespace Content.Household;

/// <summary>A letter box in the street, and letters and parcels for it. The box also takes drawings.</summary>
public static class LetterBoxes
{
    public static readonly ToyKind Letter =
        Mail(Icons.Envelope, height: 32, Sounds.House.Page, letter => letter.FitsInto(Papers.OnWalls).Unfolds(Icons.PageWithCurl));

    /// <summary>A letter from which hearts rise when it is opened.</summary>
    public static readonly ToyKind LoveLetter = Mail(Icons.LoveLetter, height: 38, Sounds.House.Page, letter =>
        letter.FitsInto(Papers.OnWalls).Unfolds(Icons.PageWithCurl).Tapped.PuffsFromTop(Puff.Hearts));

    /// <summary>A parcel with a teddy bear in it.</summary>
    public static readonly ToyKind Parcel = Mail(Icons.Package, height: 74, Sounds.Tap.Rattle, parcel =>
        parcel.Unpacks(Pictures.Common.ParcelOpen, Icons.TeddyBear, Sounds.Toy.Squeak));

    private static readonly Asset<SocketTag> _mail = SocketTagValues.DefineTag("MAIL");

    /// <summary>Adds the letter box, with its foot at this position. It takes mail that is let go anywhere on it.</summary>
    public static void AddLetterBox(this Stage room, float x, float y)
    {
        Piece box = room.AddFurniture("Letter box", x, y, shadowRadius: 40);
        box.AddDoor(LetterBoxClosed, LetterBoxOpen, sounds: DoorSounds.Lid);
        box.AddSnowOnEdge(left: -34, right: 34, y: -164);
        Holder slot = box.AddBin(0, -96, width: 110, reachAbove: 120, reachBelow: 96).TakesOnly(_mail);
        slot.GivenByFinger.Hops(box, height: 20).Sounds(Sounds.Bell.Bicycle).Puffs(Puff.Hearts, 0, -60);
    }

    /// <summary>Makes something of paper go into letter boxes.</summary>
    internal static Toy Posted(this Toy paper) => paper.FitsInto(_mail);

    private static ToyKind Mail(Picture look, float height, SoundAsset sound, Action<Toy> powers) =>
        new(look, Stuff.Paper, height, sound) { SetUp = powers + (paper => paper.Posted()) };
}
