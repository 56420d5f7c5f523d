namespace Quorrel.Generator.Tests;

public class PairTests : WholeFormatTest
{
    private const int SWITCHED_OFF = 509938046;

    [Fact]
    public void Own_fields_come_first_and_the_private_ones_of_bases_last()
    {
        var fields = SaveStore.Split(Store.WriteFields(New<FlagBox>()));

        string[] expected = ["ownString", "aSingle", "favouriteBoolean", "aInt32", "cInt32", "valuesBoolean[]", "bInt32"];
        Assert.Equal(expected.Select(text => text.GetInt32Hash()), fields.Select(field => field.Id));
        Assert.Equal([1, 3, 2], new[] { 3, 4, 6 }.Select(place => BitConverter.ToInt32(fields[place].Bytes, 8)));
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
        byte[] unknown = Store.Write(tree => tree.writer.WriteStringField(7, "from another version"));

        Store.ReadFields(copy, [.. Enumerable.Reverse(fields).SelectMany(field => field.Bytes.Concat(unknown))]);

        Assert.Equal((SWITCHED_OFF, unchecked((int)0x9f09d365)), (fields[0].Id, fields[^1].Id));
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
