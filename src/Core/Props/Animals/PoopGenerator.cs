namespace Framework.Custom;

/// <summary>
/// A corner where a dog does its business. Once a day, a new dropping lies at one of several spots, unless an old one is still there.
/// </summary>
[Saved]
public class PoopGenerator : Behaviour
{
    public int indexDay; // nothing reads this; only the save format needs it
    public int lastDay = -1; // the day of the year on which the child was here last, from 1; after a year away, it may be the same
    public GameObject[] gameObjectToSpawn = []; // the templates of the droppings
    public Transform[] transformToSpawnArray = []; // the spots

    protected override void Start() => UpdateDate();

    /// <summary>Leaves a dropping, if this is the first call of the day.</summary>
    public void UpdateDate()
    {
        if (IsNewDay()) GeneratePoop();
    }

    /// <summary>Returns whether this is the first call of the day, and remembers the day.</summary>
    public bool IsNewDay()
    {
        int today = Time.LocalNow.DayOfYear;
        if (lastDay == today) return false;
        lastDay = today;
        return true;
    }

    /// <summary>Leaves a dropping at a random spot, unless there is one at any spot.</summary>
    public void GeneratePoop()
    {
        if (CheckIfThereIsAnySpawnedItem()) return;
        Transform? spot = GetEmptyRandomTransform();
        if (spot is null || gameObjectToSpawn.Length == 0) return;

        GameObject dropping = Clone(gameObjectToSpawn[GetRandomPoop()], spot);
        dropping.Transform.LocalPosition = Vector3.Zero;
        dropping.GetComponent<Rigidbody2D>()?.BodyType = BodyType2D.Kinematic; // it doesn't fall
        spot.GetComponent<Socket>()?.HoldMe(dropping);
    }

    /// <summary>Chooses a random spot. It doesn't look whether the spot is empty, as it is called only while all of them are.</summary>
    /// <returns>Null if there are no spots.</returns>
    public Transform? GetEmptyRandomTransform() =>
        transformToSpawnArray.Length == 0 ? null : transformToSpawnArray[Chance.Range(0, transformToSpawnArray.Length)];

    /// <summary>Chooses a random template.</summary>
    /// <returns>The index of the template.</returns>
    public int GetRandomPoop() => Chance.Range(0, gameObjectToSpawn.Length);

    /// <summary>Returns whether there is still a dropping at any spot.</summary>
    public bool CheckIfThereIsAnySpawnedItem() => transformToSpawnArray.Any(spot => spot.ChildCount > 0);
}
