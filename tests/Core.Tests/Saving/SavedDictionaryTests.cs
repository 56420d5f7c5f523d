/*
 * Saves a holder whose dictionary has one key below it and one outside, and checks which pair the
 * load brings back.
 */
namespace Core.Tests;

/// <summary>Tests saved dictionaries whose keys are objects.</summary>
public class SavedDictionaryTests : GameTest
{
    [Fact]
    public void A_pair_whose_key_was_not_saved_is_left_out_and_the_others_stay()
    {
        using var store = new SaveStore();
        GameObject holder = new("Holder");
        GameObject saved = new("Cup", holder.Transform);
        GameObject elsewhere = new("Ghost"); // not below the holder, and so not in its file
        holder.AddComponent<SerializableDictionaryExample>().m_objectColorDictionary =
            new() { [elsewhere] = Color.Red, [saved] = Color.Blue };

        byte[] file = store.Save(holder);
        // With both old objects gone, the loaded dictionary can't pass by pointing at one that
        // still lives.
        Object.DestroyNow(holder);
        Object.DestroyNow(elsewhere);
        GameObject loaded = Assert.Single(store.Load(file));

        ObjectColorDictionary colors = loaded.GetRequiredComponent<SerializableDictionaryExample>().m_objectColorDictionary;
        // The loaded cup is a new object, so it is known by name.
        Assert.Equal(("Cup", Color.Blue), (Assert.Single(colors).Key.Name, Assert.Single(colors).Value));
    }
}
