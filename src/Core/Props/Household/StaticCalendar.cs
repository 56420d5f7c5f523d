namespace Framework.Custom;

/// <summary>A calendar whose marker is one box further on each day on which the room is visited.</summary>
[Saved]
public class StaticCalendar : Behaviour
{
    public int indexDay; // the next box to be marked
    public int lastDay = -1; // of the year, when the marker last moved
    public int numberCols; // rows
    public int numberLines; // boxes in a row
    public float distanceToMoveMarkOnX;
    public float distanceToMoveMarkOnY;
    public GameObject mark = null!;

    private Vector3 vectorToAddOnX;
    private Vector3 vectorToAddOnY;

    protected override void Start()
    {
        vectorToAddOnX = Vector3.UnitX * distanceToMoveMarkOnX;
        vectorToAddOnY = Vector3.UnitY * distanceToMoveMarkOnY;
        int today = Time.LocalNow.DayOfYear;
        if (today == lastDay) return;
        lastDay = today;
        MoveMark();
        indexDay++;
    }

    private void MoveMark()
    {
        Transform marker = mark.Transform;
        marker.LocalPosition += vectorToAddOnX;
        if (indexDay == numberCols * numberLines - 1)
        {
            indexDay = -1; // the next one is the first again
        }
        else if (indexDay == 0)
        {
            marker.LocalPosition = Vector3.Zero;
            return;
        }
        if (indexDay % numberLines == 0) marker.LocalPosition = new Vector3(0, marker.LocalY, 0) - vectorToAddOnY;
    }
}
