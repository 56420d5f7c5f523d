using Content;
using Content.Household;

namespace Play;

public class WallCalendarTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room) => room.AddCalendar(683, 60);

    [Fact]
    public void Its_marker_is_a_box_further_on_each_day_with_a_visit()
    {
        Vector2 first = Marker;
        for (int box = 1; box <= 35; box++)
        {
            Clock.LocalNow = Clock.LocalNow.AddDays(box % 3 + 1); // the days between don't count
            LeaveAndComeBack();
            AssertNear(first + Board.Offset(box % 7 * 36, box % 35 / 7 * 33), Marker, within: 0.001f);
        }
        LeaveAndComeBack();
        AssertNear(first, Marker, within: 0.001f);
    }

    private static Vector2 Marker => Part<Transform>("calendar-mark").PositionXY;
}
