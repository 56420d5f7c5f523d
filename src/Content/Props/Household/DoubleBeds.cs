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
    private const string QUILT_OVER_ONE = "Double bed/Half";
    private const string QUILT_OVER_BOTH = "Double bed/Full";

    /// <summary>Adds the component that raises the quilt. The game finds every <see cref="Fitting"/> that a field holds.</summary>
    private static readonly Fitting _tuckingIn = Fitting.AtEachVisit<CorvelleFirstDoubleBed>(BED, (bed, props) =>
    {
        bed.leftSleepArea = props.Find<Socket>(LEFT);
        bed.rightSleepArea = props.Find<Socket>(RIGHT);
        bed.halfSr = props.Find<SpriteRenderer>(QUILT_OVER_ONE);
        bed.fullSr = props.Find<SpriteRenderer>(QUILT_OVER_BOTH);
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
        bed.Put(DoubleBedBlanketHalf).FindableAs(QUILT_OVER_ONE);
        bed.Put(DoubleBedBlanketFull).FindableAs(QUILT_OVER_BOTH);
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
        const float SHEEP_SPACING = 120; // pixels
        const float SHEEP_Y = -240; // pixels

        // How far the sheep rise, in pixels. The headboard is highest in the middle.
        const float MIDDLE_RISE = 95;
        const float OUTER_RISE = 62;

        Moment knocked = bed.AddGroup("Headboard").TouchArea(0, -290, width: 380, height: 80).Pressed().Sounds(Sounds.Tap.Wood);
        for (int i = 0; i < 3; i++)
        {
            Piece sheep = bed.Put(Icons.Ewe, (i - 1) * SHEEP_SPACING, SHEEP_Y);
            sheep.ScaledToHeight(84).IgnoredByFingers().MovedToBack(); // behind the headboard, which is there already
            float rise = i == 1 ? MIDDLE_RISE : OUTER_RISE;
            knocked.After(i * SECONDS_BETWEEN_SHEEP).Peeks(sheep, 0, -rise).Sounds(Sounds.Animal.Sheep);
        }
    }

    /// <summary>Adds one side of the bed, for a person, a pet or a doll who lies down.</summary>
    private static Holder AddSide(this Piece bed, string name, float x)
    {
        Holder side = bed.AddBed(x, -180, length: 170).TakesOnly([Tags.BedSeenFromItsFoot, .. Tags.Lying]);
        side.FindableAs(name);
        return side;
    }
}
