namespace Quorrel.Generator.Tests;

/// <summary>
/// Tests the pairs of methods that the generator writes for each saved type: one saves the type's fields, the other loads them.
/// </summary>
public class PairTests : WholeFormatTest
{
    private const int SWITCHED_OFF = 509938046; // the id of the field that a component has only if it is switched off

    private const int FIELD_HEADER_BYTES = 8; // the id and the length of a field, before its value

    [Fact]
    public void Own_fields_come_first_and_the_private_ones_of_bases_last()
    {
        var fields = SaveStore.Split(Store.WriteFields(New<FlagBox>()));

        // The id of a field is the hash of its name and its type.
        string[] expected = ["ownString", "aSingle", "favouriteBoolean", "aInt32", "cInt32", "valuesBoolean[]", "bInt32"];
        Assert.Equal(expected.Select(text => text.GetInt32Hash()), fields.Select(field => field.Id));
        Assert.Equal((1, 3, 2), (ValueOf("aInt32"), ValueOf("cInt32"), ValueOf("bInt32")));

        int ValueOf(string field) => BitConverter.ToInt32(fields[Array.IndexOf(expected, field)].Bytes, FIELD_HEADER_BYTES);
    }

    [Fact]
    public void A_field_of_a_type_parameter_follows_the_argument()
    {
        FriendBox box = New<FriendBox>();
        box.Values = [box.Transform, null!];
        box.favourite = box.Transform;
        Assert.Contains(SaveStore.Split(Store.WriteFields(box)), field => field.Id == "valuesTransform[]".GetInt32Hash());

        FriendBox loaded = Store.Reload(box.GameObject)[0].GetRequiredComponent<FriendBox>();

        Assert.Equal([loaded.Transform, null, loaded.Transform], loaded.Values!.Append(loaded.favourite));
    }

    [Fact]
    public void Fields_load_in_any_order_and_around_unknown_ones()
    {
        Doll doll = New<Doll>();
        Doll copy = New<Doll>();
        doll.name = "Mo";
        doll.age = Doll.Age.Child;
        doll.height = 0.1;
        doll.hairs = 200;
        doll.IsEnabled = false;
        doll.dress = new() { enabled = false };
        doll.button = new(holes: 4);
        doll.shoe = new() { Size = 21 };
        var fields = SaveStore.Split(Store.WriteFields(doll));
        byte[] unknownField = Store.Write(tree => tree.writer.WriteStringField(7, "from another version"));

        Store.ReadFields(copy, [.. Enumerable.Reverse(fields).SelectMany(field => field.Bytes.Concat(unknownField))]);

        const int ID_OF_HAIRS = unchecked((int)0x9f09d365); // as its declaration gives it
        Assert.Equal((SWITCHED_OFF, ID_OF_HAIRS), (fields[0].Id, fields[^1].Id));
        Assert.Equal(("Mo", Doll.Age.Child, 0.1, 200, false), (copy.name, copy.age, copy.height, copy.hairs, copy.IsEnabled));
        Assert.Equal((false, 4, 21), (copy.dress!.enabled, copy.button!.holes, copy.shoe.Size));
        Assert.False(copy.button.wasSewn, "A record without a parameterless constructor runs none.");
        Assert.Equal(("save", "load Mo"), (doll.Calls, copy.Calls));
    }

    [Fact]
    public void What_a_record_lacks_stays_as_it_is()
    {
        Doll doll = New<Doll>();
        doll.IsEnabled = false;
        doll.dress!.size = 9;

        Store.ReadFields(doll, []);
        Assert.Equal((false, 9, "load Pip"), (doll.IsEnabled, doll.dress.size, doll.Calls));

        // A nested record without fields is a new one, with the size that its declaration gives.
        Store.ReadFields(doll, Store.Write(tree => tree.writer.WriteEmptyField("dressDress".GetInt32Hash())));
        Assert.Equal(3, doll.dress.size);
    }

    [Fact]
    public void An_unset_reference_is_left_out_but_a_destroyed_one_and_unset_values_are_written()
    {
        Doll doll = New<Doll>();
        Doll copy = New<Doll>();
        doll.name = null;
        doll.dress = null;
        copy.friend = copy.Transform;

        Store.ReadFields(copy, Store.WriteFields(doll));
        Assert.Equal((null, null, copy.Transform), (copy.name, copy.dress, copy.friend));

        doll.friend = new GameObject().Transform;
        Object.DestroyNow(doll.friend);
        Store.ReadFields(copy, Store.WriteFields(doll));
        Assert.Null(copy.friend);
    }

    private static T New<T>() where T : Component => new GameObject().AddComponent<T>();
}
