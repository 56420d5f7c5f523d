namespace Quorrel.Tests;

/// <summary>
/// Tests the body of a room's file. It has a record for each object and component: a header with an identifier, the type's id and the
/// record's length, and then the fields.
/// </summary>
public class RecordTests : LibraryTest
{
    [Fact]
    public void The_bytes_of_a_body_are_those_of_the_format()
    {
        byte[] body = Save(new GameObject("ab").Transform);

        // The id of a type is a hash of its assembly, "Engine", and its full name, such as "Engine.Transform".
        byte[] gameObjectId = BitConverter.GetBytes("EngineEngine.GameObject".GetInt64Hash());
        byte[] transformId = BitConverter.GetBytes("EngineEngine.Transform".GetInt64Hash());
        const int ONE = 0x3F800000; // the bits of 1.0
        byte[] expected =
        [
            .. Words(4, 1), // the list of roots: its length in bytes, and the identifier of the only root
            .. Words(2), // the number of records

            .. Words(1), .. gameObjectId, .. Words(25), // the header: the identifier, the type and the length of the record
            0, .. Words(1, 4), .. "a\0b\0"u8, .. Words(7, 4, 2), // the name is field 1, and has 4 bytes

            .. Words(2), .. transformId, .. Words(49),
            0, .. Words(1, 0), // the identifiers of its object and of its parent, which it lacks
            .. Words(0, 0, 0), .. Words(ONE, ONE, ONE), .. Words(0, 0, 0, ONE), // position, scale and rotation
        ];
        Assert.Equal(expected, body);
    }

    [Fact]
    public void Children_are_written_before_components_and_referenced_assets_last_and_once()
    {
        Toy root = NewToy("root");
        Toy child = NewToy("child", root);
        Toy outsider = NewToy("outsider");
        var tag = new ToyTag();
        root.things = child.things = [tag, outsider, tag];

        var reader = new SerializationReader(Save(root));
        reader.IgnoreField(); // the list of roots
        int count = RecordHeader.ReadDeclaredCount(reader);

        Object[] order = [root.GameObject, child.GameObject, child.Transform, child, root.Transform, root, tag];
        Assert.Equal(order.Select(IdentifierOf), RecordHeader.ReadAll(reader, count).Select(header => header.Identifier));
        Assert.Equal(order.Length, count);
    }

    [Fact]
    public void References_come_back_before_anything_wakes_and_keep_their_identifiers()
    {
        Toy first = NewToy("first");
        Toy second = NewToy("second");
        Toy twin = second.GameObject.AddComponent<Toy>();
        first.friend = second;
        second.friend = first;
        twin.label = "twin";
        Toy gone = NewToy("gone", first);
        Toy hidden = NewToy("hidden", first);
        Toy outsider = NewToy("outsider");
        hidden.GameObject.HideFlags = Object.NEVER_SAVE;
        Object.DestroyNow(gone.GameObject);
        first.things = [gone, hidden, outsider, twin, new ToyTag { Name = "red", size = 3 }]; // the first three are not saved

        Toy loaded = LoadToy(Save(first, second));

        Assert.NotSame(first, loaded);
        Assert.Equal(IdentifierOf(first), IdentifierOf(loaded));
        Assert.Same(loaded, loaded.FriendAtCreation!.FriendAtCreation);
        Assert.Equal(0, loaded.Transform.ChildCount);
        Assert.Equal(2, loaded.friend!.GetComponents<Toy>().Count);

        Assert.Equal([null, null, null, "second", "red"], loaded.things!.Select(thing => thing?.Name));
        var loadedTwin = (Toy)loaded.things![3];
        var loadedTag = (ToyTag)loaded.things[4];
        Assert.Equal("twin", loadedTwin.label);
        Assert.Equal(3, loadedTag.size);
    }

    [Fact]
    public void Stored_assets_and_templates_come_back_as_themselves_in_the_next_run()
    {
        var tag = new Asset<ToyTag>("Tags/red", () => new ToyTag { size = 3 });
        var template = new Asset<Toy>("Props/ball", () => NewToy("ball"));
        Resources.Add(tag, template);
        Database.LoadContainerDatas(ResourcesContainer.CreateForAllAssets());
        Toy box = NewToy("box");
        box.friend = template;
        box.things = [tag.Value, template.Value.GameObject, Material.Default];
        byte[] body = Save(box);

        // In the next run, there is one more asset, the tag was changed, and the template has yet to be made anew.
        SwitchApp();
        Resources.Add(new Asset<ToyTag>("Tags/added-by-an-update", () => new ToyTag()));
        Database.LoadContainerDatas(ResourcesContainer.CreateForAllAssets());
        tag.Value.size = 4;
        Resources.Release(template.Value);
        Database.CleanInstancesCache();
        Toy loaded = LoadToy(body);

        Assert.Same(template.Value, loaded.friend);
        Assert.Equal([tag.Value, template.Value.GameObject, Material.Default], loaded.things!);
        Assert.Equal(4, tag.Value.size);
    }

    [Fact]
    public void Appended_objects_are_reported_by_their_topmost_and_only_when_asked_for()
    {
        Toy parcel = NewToy("parcel");
        NewToy("card", NewToy("box", parcel)).label = "for you";
        var file = new MemoryStream();
        file.Write(Save(NewToy("resident")));
        var tree = new SerializationTree(new SerializationWriter(0), Database);
        tree.WriteObject(file, parcel.GameObject, capacity: 1, writeObjectCount: false);
        Object.DestroyNow(parcel.GameObject);

        Assert.Single(Load(file.ToArray())); // the resident alone
        Assert.Null(Scenes.FindObject("parcel"));

        var unlinked = new SimpleList<GameObject>(0); // asks for the appended objects
        Load(file.ToArray(), unlinked);
        GameObject arrived = Assert.Single(unlinked.AsSpan().ToArray());
        Assert.Equal("for you", arrived.Transform.FindChild("box/card")!.GetComponent<Toy>()!.label);
    }

    [Fact]
    public void Copied_records_give_the_same_file_as_writing_them_again()
    {
        // These refer to each other in a circle, and in both directions between parents and children.
        Toy room = NewToy("room");
        Toy child = NewToy("child", room);
        Toy hat = NewToy("hat", child);
        Toy dog = NewToy("dog", room);
        child.friend = dog;
        hat.friend = child;
        dog.friend = hat;
        child.things = [Material.Default, dog.GameObject];
        dog.things = [hat.GameObject, Material.Default];
        var tree = new SerializationTree(new SerializationWriter(0), Database) { ReusesRecords = true };
        var file = new MemoryStream();

        // The first write only fills the tree with records, which the second one copies.
        tree.WriteObject(new MemoryStream(), child.GameObject, capacity: 1, writeObjectCount: true);
        RuntimePrefab.SerializeGameObjects(file, tree, [room.GameObject]);

        Assert.Equal(Save(room), file.ToArray());
    }

    [Fact]
    public void Removed_records_are_gone_and_a_damaged_body_is_left_alone()
    {
        Toy stays = NewToy("stays");
        Toy leaves = NewToy("leaves");
        stays.friend = leaves;
        byte[] body = Save(stays, leaves);
        byte[] cut = body[..^1];
        NonZeroIntSet identifiers = IdentifiersOf(leaves);

        Assert.False(RuntimePrefab.RemoveIdentifiersFromGameObjects(new SerializationReader(cut), identifiers));
        Assert.Equal(body[..^1], cut);

        Assert.True(RuntimePrefab.RemoveIdentifiersFromGameObjects(new SerializationReader(body), identifiers));
        Assert.False(RuntimePrefab.RemoveIdentifiersFromGameObjects(new SerializationReader(body), identifiers));
        GameObject?[] roots = Load(body);
        Assert.Null(roots[1]);
        Assert.Null(roots[0]!.GetComponent<Toy>()!.friend);
    }

    [Fact]
    public void What_lay_in_a_removed_object_comes_back_whole()
    {
        Toy tray = NewToy("tray");
        Toy cup = NewToy("cup", tray);
        NewToy("spoon", cup).label = "silver";
        cup.Transform.LocalPosition = new Vector3(1, 2, 0);
        byte[] body = Save(tray);
        Assert.True(RuntimePrefab.RemoveIdentifiersFromGameObjects(new SerializationReader(body), IdentifiersOf(tray)));

        var unlinked = new SimpleList<GameObject>(0);
        Load(body, unlinked);

        GameObject loaded = Assert.Single(unlinked.AsSpan().ToArray());
        Assert.Equal(new Vector3(1, 2, 0), loaded.Transform.LocalPosition);
        Assert.Equal("silver", loaded.Transform.FindChild("spoon")!.GetComponent<Toy>()!.label);
    }

    [Fact]
    public void A_part_of_a_body_can_be_loaded_alone()
    {
        Toy shelf = NewToy("shelf");
        Toy cup = NewToy("cup", shelf);
        cup.label = "blue";
        cup.friend = shelf;
        var reader = new SerializationReader(Save(shelf));

        GameObject loaded = RuntimePrefab.DeserializePartGameObjects(reader, Database, out _, [IdentifierOf(cup.GameObject)])[0]!;

        Assert.Null(loaded.Transform.Parent);
        Toy alone = loaded.GetRequiredComponent<Toy>();
        Assert.Equal(("blue", null, true), (alone.label, alone.friend, alone.IsActiveAndEnabled));
    }

    [Fact]
    public void A_type_that_is_not_registered_is_neither_written_nor_made()
    {
        Toy toy = NewToy("toy");
        toy.GameObject.AddComponent<ActionQueueRunner>();
        byte[] body = Save(toy);
        ExpectError("No serializeData was found for toy");

        // Make the toy's record one of the type that isn't registered.
        int placeOfTypeId = body.AsSpan().IndexOf(BitConverter.GetBytes(typeof(Toy).GetTypeID()));
        BitConverter.GetBytes(typeof(ActionQueueRunner).GetTypeID()).CopyTo(body, placeOfTypeId);
        Assert.IsType<Transform>(Assert.Single(Load(body)[0]!.GetComponents<Component>()));
        ExpectError($"Deserializer for {typeof(ActionQueueRunner).GetTypeID()} not found, skipping object!");
    }

    [Fact]
    public void A_long_body_goes_to_the_stream_in_pieces_and_follows_a_long_chain_of_references()
    {
        Toy[] toys = [.. Enumerable.Range(0, 1000).Select(i => NewToy($"toy {i}"))];
        for (int i = 1; i < toys.Length; i++) toys[i - 1].friend = toys[i];
        const int BUFFER_BYTES = 2 * SerializationTree.SplitWriteSize; // the writer empties its buffer when it is half full
        var writer = new SerializationWriter(BUFFER_BYTES);
        var file = new MemoryStream();

        RuntimePrefab.SerializeGameObjects(file, writer, Database, [.. toys.Select(toy => toy.GameObject)]);

        Assert.Equal(BUFFER_BYTES, writer.GetBuffer().Length); // it has not grown

        // What was written last are the list of roots and the number of records, at the beginning of the file.
        Assert.Equal(sizeof(int) + sizeof(int) * toys.Length + sizeof(int), file.Position);
        Toy last = LoadToy(file.ToArray());
        while (last.friend != null) last = last.friend;
        Assert.Equal("toy 999", last.Name);
    }

    [Fact]
    public void A_hierarchy_too_deep_for_the_engine_is_the_read_error()
    {
        // If the links are listed from the bottom up, each one finds its child loaded already. So the reader itself never goes deep.
        Transform[] chain = [.. Enumerable.Range(0, 1100).Select(_ => new GameObject("link").Transform)];
        for (int i = 1; i < chain.Length; i++) chain[i - 1].SetParent(chain[i]);
        var reader = new SerializationReader(Save(chain[^1]));
        int[] bottomUp = [.. chain.Select(link => IdentifierOf(link.GameObject))];

        Assert.Throws<DamagedDataException>(() => RuntimePrefab.DeserializePartGameObjects(reader, Database, out _, bottomUp));
    }

    /// <summary>Returns the identifiers of a toy, its object and its transform.</summary>
    private NonZeroIntSet IdentifiersOf(Toy toy)
    {
        var identifiers = new NonZeroIntSet(2);
        foreach (Object part in new Object[] { toy, toy.GameObject, toy.Transform }) identifiers.Insert(IdentifierOf(part));
        return identifiers;
    }
}
