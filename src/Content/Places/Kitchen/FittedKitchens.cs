using static Content.Pictures.Kitchen;

namespace Content;

/// <summary>
/// The parts of which a row of kitchen units is built: cupboards and drawers side by side, below one worktop.
/// </summary>
/// <remarks>Positions are pixels to the right and down, from the middle of the foot of the row.</remarks>
internal static class FittedKitchens
{
    public const float TOP_Y = -158; // on which things stand

    /// <summary>From the middle of a cupboard to its left or right door, behind which there is room for one toy.</summary>
    public const float DOOR_X = 37;

    // The middles of four units side by side, from the left.
    public const float FIRST_UNIT_X = -3 * HALF_UNIT;
    public const float SECOND_UNIT_X = -HALF_UNIT;
    public const float THIRD_UNIT_X = HALF_UNIT;
    public const float FOURTH_UNIT_X = 3 * HALF_UNIT;

    private const float HALF_UNIT = 80; // half the width of a cupboard or of a chest of drawers

    /// <summary>
    /// Adds the bodies of a row of units, from left to right. Call this before adding their doors and drawers, since an open door covers a
    /// part of the neighbouring unit.
    /// </summary>
    public static Piece AddUnits(this Piece row, params (float X, Picture Picture)[] units)
    {
        row.Put(UnitEndLeft, units[0].X - HALF_UNIT);
        foreach ((float x, Picture picture) in units) row.Put(picture, x);
        row.Put(UnitEndRight, units[^1].X + HALF_UNIT);
        return row.WobblesWhenPressed(Sounds.Tap.Wood);
    }

    /// <summary>Adds the two doors of a unit, with a board behind each.</summary>
    /// <param name="x">The middle of the unit. The x of toys on the boards counts from there.</param>
    /// <param name="left">Fills the board behind the left door.</param>
    /// <param name="right">Fills the board behind the right door.</param>
    public static void AddCupboard(this Piece row, float x, Action<Surface> left, Action<Surface> right)
    {
        Piece cupboard = row.AddGroup("Cupboard", x);
        cupboard.AddDoor(UnitLeftDoorClosed, UnitLeftDoorOpen, inside => left(inside.AddShelf(left: -70, right: -2, y: -24)));
        cupboard.AddDoor(UnitRightDoorClosed, UnitRightDoorOpen, inside => right(inside.AddShelf(left: 2, right: 70, y: -24)));
    }

    /// <summary>Adds the two drawers of a unit. When one opens, the other shuts.</summary>
    /// <param name="x">The middle of the unit.</param>
    /// <param name="upper">Fills the upper drawer.</param>
    /// <param name="lower">Fills the lower drawer.</param>
    public static void AddDrawers(this Piece row, float x, Action<Holder> upper, Action<Holder> lower)
    {
        Switch below = row.AddDrawer(UnitLowerDrawerClosed, UnitLowerDrawerOpenBack, UnitLowerDrawerOpenFront, lower, x: x);
        row.AddDrawer(UnitUpperDrawerClosed, UnitUpperDrawerOpenBack, UnitUpperDrawerOpenFront, upper, x: x).NeverOpenTogetherWith(below);
    }
}
