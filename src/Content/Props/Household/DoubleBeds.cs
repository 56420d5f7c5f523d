using static Content.Pictures.Bedroom;

namespace Content.Household;

/// <summary>
/// A bed for two, seen from its foot. The quilt rises over each side on which somebody sleeps. Three sheep hide behind the headboard.
/// </summary>
public static class DoubleBeds
{
    // The names by which the bed's parts are found at each visit.
    private const string BED = "Double bed";
    private const string LEFT = "Double bed/Left";
    private const string RIGHT = "Double bed/Right";
    private const string HALF = "Double bed/Half";
    private const string FULL = "Double bed/Full";

    /// <summary>Adds the component that raises the quilt. The game finds this field by itself.</summary>
    private static readonly Fitting _tuckingIn = Fitting.AtEachVisit<CorvelleFirstDoubleBed>(BED, (bed, props) =>
    {
        bed.leftSleepArea = props.Find<Socket>(LEFT);
        bed.rightSleepArea = props.Find<Socket>(RIGHT);
        bed.halfSr = props.Find<SpriteRenderer>(HALF);
        bed.fullSr = props.Find<SpriteRenderer>(FULL);
    });

    /// <summary>Adds the bed, with its foot at this position. A room can have only one.</summary>
    /// <returns>The holder for the sleeper on the left side.</returns>
    public static Holder AddDoubleBed(this Stage room, float x, float y)
    {
        Piece bed = room.AddFurniture(BED, x, y, shadowRadius: 220).FindableAs(BED).Layers(DoubleBedBack);
        bed.HideSheepBehind();
        Holder left = bed.AddSide(LEFT, -90);
        bed.AddSide(RIGHT, 90);
        bed.Put(DoubleBedBlanketEmpty);
        bed.Put(DoubleBedBlanketHalf).FindableAs(HALF);
        bed.Put(DoubleBedBlanketFull).FindableAs(FULL);
        bed.AddShelf(left: -186, right: 186, y: -88).MadeOf(Grounds.Carpet);
        bed.Layers(DoubleBedFront).WobblesWhenPressed(Sounds.Tap.Spring);
        return left;
    }

    /// <summary>
    /// Hides three sheep behind the headboard. When a finger knocks at it, they look out one after another, for somebody who can't sleep to
    /// count.
    /// </summary>
    private static void HideSheepBehind(this Piece bed)
    {
        const float SECONDS_BETWEEN_SHEEP = 0.6f;

        Moment knocked = bed.AddGroup("Headboard").TouchArea(0, -290, width: 380, height: 80).Pressed().Sounds(Sounds.Tap.Wood);
        for (int i = 0; i < 3; i++)
        {
            Piece sheep = bed.Put(Icons.Ewe, (i - 1) * 120, -240).ScaledToHeight(84).IgnoredByFingers().MovedToBack();
            bool isMiddle = i == 1; // where the headboard is highest
            knocked.After(i * SECONDS_BETWEEN_SHEEP).Peeks(sheep, 0, isMiddle ? -95 : -62).Sounds(Sounds.Animal.Sheep);
        }
    }

    private static Holder AddSide(this Piece bed, string name, float x)
    {
        Holder side = bed.AddBed(x, -180, length: 170).TakesOnly([Tags.BedSeenFromItsFoot, .. Tags.Lying]);
        side.FindableAs(name);
        return side;
    }
}
