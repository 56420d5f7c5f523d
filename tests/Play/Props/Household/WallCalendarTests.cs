using Content;
using Content.Household;

namespace Play;

/// <summary>Tests the calendar on the wall, whose marker moves on by one box on each day on which a child visits the room.</summary>
public class WallCalendarTests() : PropTest(FurnishRoom)
{
    private const int COLUMNS = 7;
    private const int ROWS = 5;
    private const float BOX_WIDTH = 36; // pixels
    private const float BOX_HEIGHT = 33; // pixels

    private static Vector2 Marker => Part<Transform>("calendar-mark").PositionXY;

    private static void FurnishRoom(Stage room) => room.AddCalendar(683, 60);

    [Fact]
    public void Its_marker_is_a_box_further_on_each_day_with_a_visit()
    {
        Vector2 firstBox = Marker;
        for (int visit = 1; visit <= COLUMNS * ROWS; visit++)
        {
            int daysSinceLastVisit = visit % 3 + 1; // the days without a visit don't count
            Clock.LocalNow = Clock.LocalNow.AddDays(daysSinceLastVisit);
            LeaveAndComeBack();

            int box = visit % (COLUMNS * ROWS); // after the last box, the marker is back in the first one
            int column = box % COLUMNS;
            int row = box / COLUMNS;
            AssertNear(firstBox + Board.Offset(column * BOX_WIDTH, row * BOX_HEIGHT), Marker, within: 0.001f);
        }

        LeaveAndComeBack(); // another visit on the same day doesn't count
        AssertNear(firstBox, Marker, within: 0.001f);
    }
}
