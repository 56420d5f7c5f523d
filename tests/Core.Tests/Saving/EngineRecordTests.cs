namespace Core.Tests;

/// <summary>
/// Tests that objects of the engine are saved in exactly the format of stored files, which the tables here repeat. A field consists of its
/// id, its length and its value.
/// </summary>
public sealed class EngineRecordTests : GameTest
{
    private readonly SaveStore _store;

    public EngineRecordTests() => _store = new SaveStore();

    public override void Dispose()
    {
        _store.Dispose();
        base.Dispose();
    }

    /// <param name="type">The type of the saved object.</param>
    /// <param name="whenNew">The fields of a new object, each as id:length in bytes. A length of 0 stands for an empty value.</param>
    /// <param name="whenFilled">The fields after each of them got a value that isn't its default; null if they are the same.</param>
    [Theory]
    [InlineData(typeof(GameObject), "7:4", "2:12 3:0 4:4 5:1 6:1 7:4")]
    [InlineData(typeof(RectTransform), "-1:0 -2:0 1:12 2:12 3:16 4:8 5:8 6:12 7:8 8:8 9:8 10:8 11:8")]
    [InlineData(typeof(SpriteRenderer), "1:16 4:4 6:4 7:4 8:4 10:4", "1:16 2:0 3:0 4:4 5:4 6:4 7:4 8:4 9:0 10:4")]
    [InlineData(typeof(SpriteMask), "1:4 2:1 3:1 4:4 5:4 6:4 7:4 8:4")]
    [InlineData(typeof(SortingGroup), "1:4 3:4 4:1")]
    [InlineData(typeof(BoxCollider2D), "6:8 7:8", "1:4 2:0 3:0 4:0 5:0 6:8 7:8 8:4 9:0")]
    [InlineData(typeof(CapsuleCollider2D), "1:4 2:1 3:1 4:8 5:8 6:4 7:1")]
    [InlineData(typeof(CircleCollider2D), "1:4 2:1 3:1 4:8 5:4 6:1")]
    [InlineData(typeof(EdgeCollider2D), "4:8 7:16", "1:4 2:1 3:1 4:8 5:4 6:1 7:16")]
    [InlineData(typeof(PolygonCollider2D), "2:1 3:1 6:8 7:32", "1:4 2:1 3:1 4:1 5:1 6:8 7:16 8:1")]
    [InlineData(typeof(Rigidbody2D), "1:1 5:4 6:4 7:4 8:4 9:1", "1:1 2:4 3:0 4:0 5:4 6:4 7:4 8:4 9:1 10:1 11:1 12:1")]
    [InlineData(
        typeof(AudioSource), "18:1 1:1 2:1 3:1 4:1 5:1 6:1 7:4 8:4 9:4 10:4 11:4 12:4 13:4 14:4 15:4 16:4 17:4 19:4 20:4")]
    public void A_record_has_the_fields_that_stored_files_have(Type type, string whenNew, string? whenFilled = null)
    {
        var filler = new Filler(new GameObject { IsActiveSelf = false });
        Object subject = filler.Create(type);
        Assert.Equal(whenNew, LayoutOf(subject));

        filler.Fill(subject);

        Assert.Equal(whenFilled ?? whenNew, LayoutOf(subject));
    }

    [Fact]
    public void A_transform_is_its_children_and_its_pose_without_ids()
    {
        Transform parent = new GameObject { Transform = { LocalPosition = new(1, 2, 3), LocalScale = new(4, 5, 6) } }.Transform;
        Transform child = new GameObject("Child", parent).Transform;

        int[] children = [1, _store.Database.GetIdentifier(child.InstanceId)]; // their number, and the identifier of each
        float[] pose = [1, 2, 3, 4, 5, 6, 0, 0, 0, 1]; // position, scale and rotation
        byte[] expected = [.. children.SelectMany(BitConverter.GetBytes), .. pose.SelectMany(BitConverter.GetBytes)];
        Assert.Equal(expected, _store.WriteFields(parent));
    }

    [Fact]
    public void A_child_that_is_never_saved_leaves_its_siblings_in_order()
    {
        var parent = new GameObject("Parent");
        _ = new GameObject("First", parent.Transform);
        _ = new GameObject("Hidden", parent.Transform) { HideFlags = Object.NEVER_SAVE };
        _ = new GameObject("Last", parent.Transform);

        Assert.Equal(["First", "Last"], _store.Reload(parent)[0].Transform.Children.Select(child => child.Name));
    }

    [Fact]
    public void A_transform_that_names_itself_as_a_child_is_damaged_data()
    {
        var parent = new GameObject("Parent");
        var child = new GameObject("Child", parent.Transform);
        byte[] file = _store.Save(parent);

        int transformPosition = file.AsSpan().IndexOf(_store.WriteFields(parent.Transform));
        int childPosition = transformPosition + sizeof(int); // behind the number of children
        Assert.Equal(_store.Database.GetIdentifier(child.Transform.InstanceId), BitConverter.ToInt32(file, childPosition));
        BitConverter.GetBytes(_store.Database.GetIdentifier(parent.Transform.InstanceId)).CopyTo(file, childPosition);

        Assert.Throws<DamagedDataException>(() => _store.Load(file));
    }

    [Fact]
    public void A_static_body_comes_back_kinematic_and_a_line_in_its_start_colour()
    {
        var rope = new GameObject();
        rope.AddComponent<Rigidbody2D>().BodyType = BodyType2D.Static;
        LineRenderer line = rope.AddComponent<LineRenderer>();
        line.StartColor = Color.Red;
        line.EndColor = Color.Blue;

        rope = _store.Reload(rope)[0];

        Assert.Equal(BodyType2D.Kinematic, rope.GetRequiredComponent<Rigidbody2D>().BodyType);
        Assert.Equal(Color.Red, rope.GetRequiredComponent<LineRenderer>().EndColor);
    }

    [Fact]
    public void A_hinge_takes_motor_and_limits_whole_and_keeps_its_own_break_force_for_an_infinite_one()
    {
        HingeJoint2D hinge = new GameObject().AddComponent<HingeJoint2D>();
        hinge.UseMotor = true;
        hinge.MotorSpeed = 90;
        hinge.BreakForce = 5;

        // A record without fields changes nothing.
        _store.ReadFields(hinge, []);
        Assert.True(hinge.UseMotor);
        Assert.Equal(90, hinge.MotorSpeed);

        // A record with any field replaces the whole motor and the limits, even if it doesn't have them. Only an infinite force is ignored.
        const int BREAK_FORCE_FIELD = 10;
        _store.ReadFields(hinge, _store.Write(tree => tree.writer.WriteFloatField(BREAK_FORCE_FIELD, float.PositiveInfinity)));
        Assert.False(hinge.UseMotor);
        Assert.Equal(0, hinge.MotorSpeed);
        Assert.Equal(0, hinge.UpperAngle);
        Assert.Equal(5, hinge.BreakForce);
    }

    [Fact]
    public void A_curve_and_a_layer_mask_have_the_bytes_that_stored_files_have()
    {
        var key = new Keyframe(1, 2, 0, 0, 0, 0.5f) { WeightedMode = WeightedMode.Out };
        var curve = new AnimationCurve(key) { PreWrap = CurveWrap.Loop, PostWrap = CurveWrap.PingPong };

        Assert.Equal(
            Hex.Bytes(
                "01000000 21000000" // field 1 has 33 bytes
                + "01000000 19000000" // there is one key, which has 25 bytes
                + "0000803F 00000040 00000000 00000000 00000000 0000003F 02" // the numbers of the key, and its mode
                + "02000000 04000000 02000000" // field 2 says how the curve goes on before its first key
                + "03000000 04000000 04000000"), // field 3 says how it goes on after its last key
            _store.Write(tree => AnimationCurveSerializer.SerializerForAnimationCurve(curve, tree)));

        const int FIRST_AND_LAST_LAYER = 1 | 1 << 31;
        Assert.Equal(
            Hex.Bytes("01000000 04000000 01000080"), // field 1 has 4 bytes, with one bit for each layer
            _store.Write(tree => LayerMaskSerializer.SerializerForLayerMask(new(FIRST_AND_LAST_LAYER), tree)));
    }

    /// <summary>Lists the fields of an object's record, each as id:length.</summary>
    private string LayoutOf(Object subject)
    {
        const int HEADER_LENGTH = 2 * sizeof(int); // the id and the length
        return string.Join(' ', SaveStore.Split(_store.WriteFields(subject))
            .Select(field => $"{field.Id}:{field.Bytes.Length - HEADER_LENGTH}"));
    }
}
