using static Content.Pictures.Home;

namespace Content.Household;

/// <summary>A calendar on the wall. Its marker moves on to the next box on each day on which a child visits the room.</summary>
public static class WallCalendars
{
    // The boxes of the calendar's picture.
    private const int ROWS = 5;
    private const int BOXES_PER_ROW = 7;
    private const float BOX_WIDTH = 36; // pixels
    private const float BOX_HEIGHT = 33; // pixels
    private const float FIRST_ROW_Y = 150; // pixels: the middle of the first row

    /// <summary>Hangs the calendar on the wall, with its upper end at this position.</summary>
    public static void AddCalendar(this Stage room, float x, float y)
    {
        Piece sheet = room.AddGroup("Calendar", x, y).Layers(Calendar);
        StaticCalendar days = sheet.Add<StaticCalendar>();
        days.numberCols = ROWS; // the saved names of these two fields say the opposite
        days.numberLines = BOXES_PER_ROW;
        days.distanceToMoveMarkOnX = Board.Units(BOX_WIDTH);
        days.distanceToMoveMarkOnY = Board.Units(BOX_HEIGHT);
        days.mark = sheet.AddPivot("First day", -3 * BOX_WIDTH, FIRST_ROW_Y).Put(CalendarMark).GameObject;
        sheet.Pressed().Swings(degrees: 6).Sounds(Sounds.House.Page);
    }
}
