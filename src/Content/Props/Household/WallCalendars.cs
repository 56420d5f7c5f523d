using static Content.Pictures.Home;

namespace Content.Household;

/// <summary>A calendar that marks another day whenever a child comes on one.</summary>
public static class WallCalendars
{
    private const int WEEKS = 5;
    private const int DAYS = 7;

    public static void AddCalendar(this Stage room, float x, float y)
    {
        Piece sheet = room.Thing("Calendar", x, y).Layers(Calendar);
        StaticCalendar days = sheet.Add<StaticCalendar>();
        days.numberCols = WEEKS;
        days.numberLines = DAYS;
        days.distanceToMoveMarkOnX = Board.Units(36);
        days.distanceToMoveMarkOnY = Board.Units(33);
        days.mark = sheet.Joint("First day", -108, 150).Put(CalendarMark).GameObject;
        sheet.Pressed().Swings(degrees: 6).Sounds(Sounds.House.Page);
    }
}
