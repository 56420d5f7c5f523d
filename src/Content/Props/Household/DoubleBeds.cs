using Framework.Custom;
using static Content.Pictures.Bedroom;

namespace Content.Household;

/// <summary>A bed for two, seen from its foot; the quilt rises over each side on which somebody sleeps.</summary>
public static class DoubleBeds
{
    private const string BED = "Double bed", LEFT = "Double bed/Left", RIGHT = "Double bed/Right";
    private const string HALF = "Double bed/Half", FULL = "Double bed/Full";

    private static readonly Fitting _tuckingIn = Fitting.Of<CorvelleFirstDoubleBed>(BED, (bed, props) =>
    {
        (bed.leftSleepArea, bed.rightSleepArea) = (props.Find<Socket>(LEFT), props.Find<Socket>(RIGHT));
        (bed.halfSr, bed.fullSr) = (props.Find<SpriteRenderer>(HALF), props.Find<SpriteRenderer>(FULL));
    });

    public static void AddDoubleBed(this Stage room, float x, float y)
    {
        Piece bed = room.Stand(BED, x, y, shadow: 220).Marked(BED).Layers(DoubleBedBack);
        bed.AddSide(LEFT, -90);
        bed.AddSide(RIGHT, 90);
        bed.Put(DoubleBedBlanketEmpty);
        bed.Put(DoubleBedBlanketHalf).Marked(HALF);
        bed.Put(DoubleBedBlanketFull).Marked(FULL);
        bed.Shelf(-186, 186, -150).MadeOf(Grounds.Carpet);
        bed.Layers(DoubleBedFront).Answers(Sounds.Tap.Spring);
    }

    private static void AddSide(this Piece bed, string name, float x) =>
        bed.Bed(x, -180, length: 170).Taking([Tags.BedSeenFromItsFoot, .. Tags.Lying]).Marked(name);
}
