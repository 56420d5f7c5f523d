using static Content.Pictures.Bedroom;

namespace Content.Household;

/// <summary>A bed for two, seen from its foot; the quilt rises over each side on which somebody sleeps.</summary>
public static class DoubleBeds
{
    private const string BED = "Double bed";
    private const string LEFT = "Double bed/Left";
    private const string RIGHT = "Double bed/Right";
    private const string HALF = "Double bed/Half";
    private const string FULL = "Double bed/Full";

    private static readonly Fitting _tuckingIn = Fitting.Of<CorvelleFirstDoubleBed>(BED, (bed, props) =>
    {
        bed.leftSleepArea = props.Find<Socket>(LEFT);
        bed.rightSleepArea = props.Find<Socket>(RIGHT);
        bed.halfSr = props.Find<SpriteRenderer>(HALF);
        bed.fullSr = props.Find<SpriteRenderer>(FULL);
    });

    /// <returns>The side on the left.</returns>
    public static Holder AddDoubleBed(this Stage room, float x, float y)
    {
        Piece bed = room.Stand(BED, x, y, shadow: 220).Marked(BED).Layers(DoubleBedBack);
        bed.HideSheepBehind();
        Holder left = bed.AddSide(LEFT, -90);
        bed.AddSide(RIGHT, 90);
        bed.Put(DoubleBedBlanketEmpty);
        bed.Put(DoubleBedBlanketHalf).Marked(HALF);
        bed.Put(DoubleBedBlanketFull).Marked(FULL);
        bed.Shelf(-186, 186, -88).MadeOf(Grounds.Carpet);
        bed.Layers(DoubleBedFront).Answers(Sounds.Tap.Spring);
        return left;
    }

    /// <summary>For whoever can't sleep: a knock at the headboard, and there are three to count.</summary>
    private static void HideSheepBehind(this Piece bed)
    {
        const float EACH = 0.6f; // seconds

        Moment knocked = bed.Thing("Headboard").TouchArea(0, -290, 380, 80).Pressed().Sounds(Sounds.Tap.Wood);
        for (int i = 0; i < 3; i++)
        {
            Piece sheep = bed.Put(Icons.Ewe, (i - 1) * 120, -240).High(84).IgnoredByFingers().Hindmost();
            knocked.After(i * EACH).Peeks(sheep, 0, i == 1 ? -95 : -62).Sounds(Sounds.Animal.Sheep);
        }
    }

    private static Holder AddSide(this Piece bed, string name, float x)
    {
        Holder side = bed.Bed(x, -180, length: 170).Taking([Tags.BedSeenFromItsFoot, .. Tags.Lying]);
        side.Marked(name);
        return side;
    }
}
