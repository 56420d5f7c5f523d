namespace Bench;

/// <summary>
/// Measures saving a room to its file, in a transaction as the game does. The methods with "Bytes" in their names only write into memory,
/// which shows how much of the time the disk takes.
/// </summary>
public class SavingBench : SavedRoom
{
    private readonly MemoryStream _bytes = new();

    [Benchmark]
    public void SceneToFile() => SaveRoom();

    [Benchmark]
    public void SceneToFileByMemoryPack() => SavePacked();

    [Benchmark]
    public void SceneToBytes()
    {
        _bytes.SetLength(0);
        WriteRoom(_bytes);
    }

    [Benchmark]
    public byte[] SceneToBytesByMemoryPack() => PackRoom();
}
