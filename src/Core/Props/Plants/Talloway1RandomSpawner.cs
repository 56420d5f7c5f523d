using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A tree on which, every so often, a fruit grows on one of its branches.</summary>
[Saved]
public class Talloway1RandomSpawner : Behaviour
{
    public Transform[] positions = []; // at least one
    public float timeToWait; // seconds
    public SimpleSpawner spawner = null!;

    protected override void Start() => StartRoutine(waitAndSpawn());

    private IEnumerator waitAndSpawn()
    {
        while (true)
        {
            yield return Wait.Seconds(timeToWait);
            spawner.spawnTransform = positions[Chance.Range(0, positions.Length)];
            spawner.SpawnItem();
        }
    }
}
