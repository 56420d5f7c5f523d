namespace Core.Tests;

/// <summary>Tests that damaged files are read safely, because saves are outside input.</summary>
public class DamagedRecordTests : GameTest
{
    [Fact]
    public void A_damaged_record_of_any_saved_type_loads_or_gives_the_read_error()
    {
        using var store = new SaveStore();
        Scene scene = Scenes.Active = Scenes.CreateScene("Room");

        foreach (Type type in EverySavedType.All)
        {
            foreach ((int seed, byte[] bytes) in Mutations.DamagedCopiesOf(EverySavedType.FileOf(type, store), oneIn: 20))
            {
                Exception? error = Record.Exception(() => store.Load(bytes));
                Assert.True(error is null or DamagedDataException, $"{type}, seed {seed}: {error}");
                scene.GetRoots().ForEach(Object.DestroyNow);
            }
        }

        ExpectError(""); // what was left out is named in the log

        // A component that the damage has switched on may stumble over what it lacks. The reader itself must not.
        Assert.Empty(Logged.Where(line => line is { Kind: LogKind.Exception, Context: not Component }).Take(1));
    }
}
