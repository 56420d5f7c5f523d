namespace Framework.Custom;

/// <summary>A wall calendar. On each day on which a child visits the room, its marker moves on to the next box.</summary>
[Saved]
public class StaticCalendar : Behaviour
{
    public int indexDay; // the box that is marked next, counted from 0
    public int lastDay = -1; // the day of the year on which the marker last moved; -1 is before the first visit
    public int numberCols; // in spite of the name, the number of rows
    public int numberLines; // in spite of the name, the number of boxes in a row
    public float distanceToMoveMarkOnX; // units from one box to the next
    public float distanceToMoveMarkOnY; // units from one row to the next
    public GameObject mark = null!; // the marker, whose parent is at the first box

    protected override void Start()
    {
        int today = Time.LocalNow.DayOfYear;
        if (today == lastDay) return;
        lastDay = today;
        MoveMark();
        indexDay = (indexDay + 1) % (numberCols * numberLines); // after the last box comes the first
    }

    private void MoveMark()
    {
        int row = indexDay / numberLines;
        int column = indexDay % numberLines;
        mark.Transform.LocalPosition = new Vector3(column * distanceToMoveMarkOnX, -row * distanceToMoveMarkOnY, 0);
    }
}
