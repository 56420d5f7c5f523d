namespace Engine.Tests;

/// <summary>Tests in which order things are drawn. Each sprite has a number, its mark, by which a test tells it from others.</summary>
public class SortingTests : DrawingTest
{
    [Fact]
    public void Layer_comes_before_order_before_depth_before_hierarchy()
    {
        AddSprite(6, order: -5).SortingLayerName = "S_INTERACTIVE";
        AddSprite(5, order: 70_000);
        AddSprite(4).Transform.Z = -1; // nearer to the camera
        AddSprite(2); // added before 3, and otherwise alike
        AddSprite(3);
        AddSprite(1, order: int.MinValue).Transform.Z = -2;

        Assert.Equal([1, 2, 3, 4, 5, 6], DrawnMarks());
    }

    [Fact]
    public void A_group_draws_as_one_unit_until_it_is_switched_off()
    {
        SortingGroup outer = AddGroup(order: 1);
        SortingGroup inner = AddGroup(order: 5, outer);
        AddSprite(1, order: 0, outer);
        AddSprite(2, order: 900, inner);
        AddSprite(3, order: 10, outer);
        AddSprite(4, order: 2);
        Assert.Equal([1, 2, 3, 4], DrawnMarks());

        inner.IsEnabled = false;
        Assert.Equal([1, 3, 2, 4], DrawnMarks());

        outer.IsEnabled = false;
        Assert.Equal([1, 4, 3, 2], DrawnMarks());
    }

    [Theory, InlineData(0, 1, 0.6f), InlineData(90, 0.6f, 1)]
    public void What_is_in_a_group_ends_at_its_lower_and_its_upper_edge_however_it_is_turned(float angle, float width, float height)
    {
        SortingGroup basket = AddGroup(order: 0);
        AddSprite(1, parent: AddGroup(order: 0, basket));
        AddSprite(2, order: 1); // outside the basket
        basket.ClipBottom = -0.2f;
        basket.ClipTop = 0.4f;
        basket.Transform.Angle = angle;

        // The corners of what is drawn, by the mark of the sprite.
        ILookup<int, Vector2> drawn = DrawFrame()
            .SelectMany(quad => quad.Corners.Select(corner => (Mark: (int)quad.Color.R, At: corner.Position.XY())))
            .ToLookup(corner => corner.Mark, corner => corner.At);
        AssertNear(new Vector2(width, height), SizeOf(drawn[1]));
        AssertNear(Vector2.One, SizeOf(drawn[2]));

        static Vector2 SizeOf(IEnumerable<Vector2> corners) => corners.Aggregate(Vector2.Max) - corners.Aggregate(Vector2.Min);
    }

    [Fact]
    public void Changes_of_order_depth_and_parent_show_in_the_next_frame()
    {
        SortingGroup group = AddGroup(order: 0);
        SpriteRenderer first = AddSprite(1, parent: group);
        SpriteRenderer second = AddSprite(2);
        Assert.Equal([1, 2], DrawnMarks());

        group.Transform.Z = -1;
        Assert.Equal([2, 1], DrawnMarks());

        second.SortingOrder = 1;
        Assert.Equal([1, 2], DrawnMarks());

        first.SortingOrder = 2;
        first.Transform.SetParent(null);
        Assert.Equal([2, 1], DrawnMarks());

        Object.Destroy(first.GameObject);
        Assert.Equal([2], DrawnMarks());
    }

    [Fact]
    public void A_clone_keeps_its_looks_and_its_order()
    {
        SpriteRenderer original = AddSprite(2, order: 5);
        AddSprite(1, order: 3);
        Object.Clone(original);

        Assert.Equal([1, 2, 2], DrawnMarks());
    }

    [Fact]
    public void A_batch_ends_only_when_its_textures_run_out_or_the_blending_changes()
    {
        List<SpriteRenderer> renderers = [.. Enumerable.Range(0, Card.TextureSlots).Select(_ => AddSprite())];
        AddSprite(sprite: renderers[0].Sprite); // needs no further texture
        DrawFrame();
        Assert.Equal(1, Card.BatchCount);
        Assert.Same(Card.Quads[0].Texture, Card.Quads[^1].Texture);

        AddSprite();
        AddSprite().SharedMaterial = new Material(Shader.Find(Shader.GLOWING_PARTICLES)!);
        Assert.Equal(BlendMode.Additive, DrawFrame()[^1].Blend);
        Assert.Equal(3, Card.BatchCount);
    }

    [Fact]
    public void A_frame_allocates_nothing_while_things_move_and_change_order()
    {
        SortingGroup group = AddGroup(order: 0);
        List<SpriteRenderer> renderers = [.. Enumerable.Range(0, 40).Select(i => AddSprite(order: i, parent: group))];
        new GameObject().AddComponent<SpriteMask>().Sprite = Square();
        new GameObject().AddComponent<LineRenderer>().SetPoints([Vector3.Zero, Vector3.UnitX, Vector3.UnitY]);
        renderers[1].MaskInteraction = MaskInteraction.Inside;
        renderers[2].DrawMode = SpriteDrawMode.Tiled;
        Card.IsRecording = false;

        void Play()
        {
            for (int frame = 0; frame < 10; frame++)
            {
                group.Transform.X = frame * 0.1f;
                renderers[0].SortingOrder = frame * 4;
                Tick();
            }
        }

        Play();

        AssertAllocatesNothing(Play);
    }
}
