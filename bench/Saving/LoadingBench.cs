using MemoryPack;

namespace Bench;

/// <summary>
/// Measures loading a room from its file. Each iteration is a single load into an emptied scene. There are many warm-ups, because only
/// after them has the runtime compiled the code in its final form.
/// </summary>
[InvocationCount(1), WarmupCount(60), IterationCount(30)]
public class LoadingBench : SavedRoom
{
    [IterationSetup]
    public void EmptyScene()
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
