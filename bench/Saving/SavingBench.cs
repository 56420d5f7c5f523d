namespace Bench;

/// <summary>To a file, in one transaction as the game saves; and to bytes alone, which leaves the disk out.</summary>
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
        Write(_bytes);
    }

    [Benchmark]
    public byte[] SceneToBytesByMemoryPack() => Pack();
}
