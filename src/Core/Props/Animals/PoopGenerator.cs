namespace Framework.Custom;

/// <summary>The corner where an animal leaves something behind once a day, unless the last still lies there.</summary>
[Saved]
public class PoopGenerator : Behaviour
{
    public int indexDay; // only the save format asks for it
    public int lastDay = -1; // of the year, when it was last looked after
    public GameObject[] gameObjectToSpawn = [];
    public Transform[] transformToSpawnArray = []; // the spots

    protected override void Start() => UpdateDate();

    public void UpdateDate()
    {
        if (IsNewDay()) GeneratePoop();
    }

    /// <summary>True once a day.</summary>
    public bool IsNewDay()
    {
        int today = Time.LocalNow.DayOfYear;
        if (lastDay == today) return false;
        lastDay = today;
        return true;
    }

    public void GeneratePoop()
    {
        if (CheckIfThereIsAnySpawnedItem() || GetEmptyRandomTransform() is not { } spot || gameObjectToSpawn.Length == 0) return;
        GameObject dropping = Clone(gameObjectToSpawn[GetRandomPoop()], spot);
        dropping.Transform.LocalPosition = Vector3.Zero;
        dropping.GetComponent<Rigidbody2D>()?.BodyType = BodyType2D.Kinematic;
        spot.GetComponent<Socket>()?.HoldMe(dropping);
    }

    public Transform? GetEmptyRandomTransform() =>
        transformToSpawnArray.Length == 0 ? null : transformToSpawnArray[Chance.Range(0, transformToSpawnArray.Length)];

    public int GetRandomPoop() => Chance.Range(0, gameObjectToSpawn.Length);

    public bool CheckIfThereIsAnySpawnedItem() => transformToSpawnArray.Any(spot => spot.ChildCount > 0);
}
