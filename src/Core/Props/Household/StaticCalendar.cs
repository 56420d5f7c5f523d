namespace Framework.Custom;

/// <summary>A wall calendar. On each day on which a child visits the room, its marker moves on to the next box.</summary>
[Saved]
public class StaticCalendar : Behaviour
{
    public int indexDay; // the index of the box to which the marker moves next
    public int lastDay = -1; // the day of the year on which the marker last moved; -1 before the first visit
    public int numberCols; // see Rows
    public int numberLines; // see BoxesInRow
    public float distanceToMoveMarkOnX; // units from one box to the next
    public float distanceToMoveMarkOnY; // units from one row to the next
    public GameObject mark = null!; // the marker, whose parent is at the first box

    // Saves contain these two names, which say the opposite.
    private int Rows => numberCols;
    private int BoxesInRow => numberLines;

    protected override void Start()
    {
        int today = Time.LocalNow.DayOfYear;
        if (today == lastDay) return; // also exactly a year later, which does no harm
        lastDay = today;
        MoveMarkTo(indexDay);
        indexDay = (indexDay + 1) % (Rows * BoxesInRow); // after the last box comes the first
    }

    private void MoveMarkTo(int box)
    {
        int row = box / BoxesInRow;
        int column = box % BoxesInRow;
        mark.Transform.LocalPosition = new Vector3(column * distanceToMoveMarkOnX, -row * distanceToMoveMarkOnY, 0);
    }
}
