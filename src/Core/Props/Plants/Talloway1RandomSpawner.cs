using Framework.Extensions;

namespace Framework.Custom;

/// <summary>Lets fruits grow on a tree: every few seconds one, on a twig that is chosen by chance.</summary>
/// <remarks>Saved worlds know this class by its odd name.</remarks>
[Saved]
public class Talloway1RandomSpawner : Behaviour
{
    public Transform[] positions = []; // the twigs, at least one
    public float timeToWait; // seconds from one fruit to the next
    public SimpleSpawner spawner = null!; // makes the fruits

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
