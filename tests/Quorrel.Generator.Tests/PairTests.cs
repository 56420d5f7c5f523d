namespace Quorrel.Generator.Tests;

/// <summary>
/// Tests the pairs of methods that the generator writes for each saved type: one saves the type's fields, the other loads them.
/// </summary>
public class PairTests : WholeFormatTest
{
    private const int ID_OF_SWITCHED_OFF = 509938046; // of the field that a component has only if it is switched off
    private const int ID_OF_HAIRS = unchecked((int)0x9f09d365); // Doll.hairs has this id by its attribute, and not by a hash

    private const int FIELD_HEADER_BYTES = 8; // the id and the length of a field, before its value

    [Fact]
    public void Own_fields_come_first_and_the_private_ones_of_bases_last()
    {
        var fields = SaveStore.Split(Store.WriteFields(New<FlagBox>()));

        // The id of a field is the hash of its name and its type.
        string[] expected =
        [
            "ownString", "aSingle", // declared by FlagBox
            "favouriteBoolean", // by its base, ToyBox
            "aInt32", "cInt32", // by the base of that, Toy
            "valuesBoolean[]", "bInt32", // the private fields of ToyBox and of Toy
        ];
        Assert.Equal(expected.Select(text => text.GetInt32Hash()), fields.Select(field => field.Id));
        Assert.Equal(1, ValueOf("aInt32"));
        Assert.Equal(2, ValueOf("bInt32"));
        Assert.Equal(3, ValueOf("cInt32"));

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
        Assert.Equal(ID_OF_SWITCHED_OFF, fields[0].Id);
        Assert.Equal(ID_OF_HAIRS, fields[^1].Id);

        // Load the fields from the last to the first, and an unknown one behind each.
        byte[] unknownField = Store.Write(tree => tree.writer.WriteStringField(7, "from another version"));
        var mixedFields = new List<byte>();
        foreach ((_, byte[] field) in Enumerable.Reverse(fields)) mixedFields.AddRange([.. field, .. unknownField]);
        Store.ReadFields(copy, [.. mixedFields]);

        Assert.Equal("Mo", copy.name);
        Assert.Equal(Doll.Age.Child, copy.age);
        Assert.Equal(0.1, copy.height);
        Assert.Equal(200, copy.hairs);
        Assert.False(copy.IsEnabled);
        Assert.False(copy.dress!.enabled);
        Assert.Equal(4, copy.button!.holes);
        Assert.False(copy.button.wasSewn, "A record without a parameterless constructor is made without running one.");
        Assert.Equal(21, copy.shoe.Size);
        Assert.Equal("save", doll.Calls);
        Assert.Equal("load Mo", copy.Calls);
    }

    [Fact]
    public void What_a_record_lacks_stays_as_it_is()
    {
        Doll doll = New<Doll>();
        doll.IsEnabled = false;
        doll.dress!.size = 9;

        Store.ReadFields(doll, []);
        Assert.False(doll.IsEnabled);
        Assert.Equal(9, doll.dress.size);
        Assert.Equal("load Pip", doll.Calls);

        // A nested record without fields is a new one, with the size that its declaration gives.
        int idOfDress = "dressDress".GetInt32Hash(); // the field "dress" of the type Dress
        Store.ReadFields(doll, Store.Write(tree => tree.writer.WriteEmptyField(idOfDress)));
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

        // The doll has no friend either, but that is not written. So the copy keeps its own.
        Store.ReadFields(copy, Store.WriteFields(doll));
        Assert.Null(copy.name);
        Assert.Null(copy.dress);
        Assert.Equal(copy.Transform, copy.friend);

        doll.friend = new GameObject().Transform;
        Object.DestroyNow(doll.friend);
        Store.ReadFields(copy, Store.WriteFields(doll));
        Assert.Null(copy.friend);
    }

    private static T New<T>() where T : Component => new GameObject().AddComponent<T>();
}
