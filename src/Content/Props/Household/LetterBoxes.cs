using Content.Art;
using Content.Toys;
using static Content.Pictures.Street;

namespace Content.Household;

/// <summary>A letter box that gulps the letters and drawings put anywhere on it.</summary>
public static class LetterBoxes
{
    public static readonly ToyKind Letter =
        Mail(Icons.Envelope, 32, Sounds.House.Page, letter => letter.Tagged(Papers.OnWalls).Unfolds(Icons.PageWithCurl));
    public static readonly ToyKind LoveLetter = Mail(Icons.LoveLetter, 38, Sounds.House.Page, letter =>
            letter.Tagged(Papers.OnWalls).Unfolds(Icons.PageWithCurl).Tapped.PuffsOver(Puff.Hearts));
    public static readonly ToyKind Parcel = Mail(Icons.Package, 74, Sounds.Tap.Rattle, parcel =>
            parcel.Unpacks(Pictures.Common.ParcelOpen, Icons.TeddyBear, Sounds.Toy.Squeak));

    private static readonly Asset<SocketTag> _mail = SocketTagValues.DefineTag("MAIL");

    public static void AddLetterBox(this Stage room, float x, float y)
    {
        Piece box = room.Stand("Letter box", x, y, shadow: 40);
        box.Door(LetterBoxClosed, LetterBoxOpen, sounds: DoorSounds.Lid);
        box.SnowCap(-34, 34, -164);
        Holder slot = box.Bin(0, -96, width: 110, reach: 120, below: 96).Taking(_mail);
        slot.Given.Hops(box, height: 20).Sounds(Sounds.Bell.Bicycle).Puffs(Puff.Hearts, 0, -60);
    }

    /// <summary>It goes into letter boxes.</summary>
    internal static Toy Posted(this Toy paper) => paper.Tagged(_mail);

    private static ToyKind Mail(Picture look, float height, SoundAsset sound, Action<Toy>? powers = null) =>
        new(look, Stuff.Paper, height, sound) { Powers = powers + (paper => paper.Posted()) };
}
