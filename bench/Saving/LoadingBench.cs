using MemoryPack;

namespace Bench;

/// <summary>One load an iteration, into an emptied scene; the many warm-ups let the runtime finish compiling.</summary>
[InvocationCount(1), WarmupCount(60), IterationCount(30)]
public class LoadingBench : SavedRoom
{
    [IterationSetup]
    public void EmptyTheRoom()
    {
        foreach (GameObject root in Room.GetRoots()) Object.DestroyNow(root);
        Database.CleanInstancesCache();
    }

    [Benchmark]
    public GameObject?[] FileToScene() => RuntimePrefab.DeserializeGameObjects(
        new SerializationReader(Files.ReadAllBytes(RoomFile)), Database, out _, new SimpleList<GameObject>(0));

    [Benchmark]
    public void FileToSceneByMemoryPack() =>
        PackedObject.Unpack(MemoryPackSerializer.Deserialize<PackedObject[]>(Files.ReadAllBytes(PackedFile))!, Sprites);
}
