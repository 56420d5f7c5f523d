namespace Engine.Tests;

/// <summary>Tests how sprites are drawn: their size, colour, slices, tiles and masks.</summary>
public class SpriteRendererTests : DrawingTest
{
    [Fact]
    public void Bounds_follow_pose_and_flip_at_once_also_while_inactive()
    {
        var sprite = Sprite.Create(new Texture2D(200, 100), new Rect(0, 0, 200, 100), pivot: Vector2.Zero);
        SpriteRenderer renderer = AddSprite(sprite: sprite);
        renderer.GameObject.IsActiveSelf = false;
        AssertNear(new Vector3(2, 1, 0), renderer.Bounds.Max);

        renderer.FlipX = true;
        AssertNear(new Vector3(-2, 0, 0), renderer.Bounds.Min);

        renderer.Transform.LocalScale = new Vector3(2, 2, 0);
        renderer.Transform.Angle = 90;
        AssertNear(new Vector3(-2, -4, 0), renderer.Bounds.Min);
    }

    [Fact]
    public void Colour_is_clamped_only_when_drawn_after_the_property_block_has_tinted_it()
    {
        SpriteRenderer renderer = AddSprite();
        renderer.Color = new Color(2, 2, -1); // outside the range from 0 to 1
        var block = new PropertyBlock();
        block.SetColor(Shader.COLOR, new Color(1, 0.1f, 1));
        renderer.SetPropertyBlock(block);
        block.Clear(); // the renderer has taken over the tint

        Assert.Equal(new ByteColor(255, 51, 0), DrawFrame().Single().Color); // 51 is 2 × 0.1 × 255
        Assert.Equal(2, renderer.Color.R);
        Assert.Equal(Color.White, renderer.SharedMaterial!.Color);
    }

    [Fact]
    public void Slicing_keeps_the_borders_and_squeezes_them_when_there_is_no_room()
    {
        SpriteRenderer renderer = AddSprite(sprite: Square(border: new Vector4(2, 1, 2, 1)));
        renderer.DrawMode = SpriteDrawMode.Sliced;
        renderer.Size = new Vector2(4, 2);

        // The first quad is the lower left corner, and the fifth the middle.
        List<RecordedQuad> quads = DrawFrame();
        Assert.Equal(9, quads.Count);
        AssertNear(new Rect(-2, -1, 0.2f, 0.1f), quads[0].Area);
        AssertNear(new Rect(-1.8f, -0.9f, 3.6f, 1.8f), quads[4].Area);
        AssertNear(new Rect(0.2f, 0.1f, 0.6f, 0.8f), quads[4].UvArea);

        renderer.Size = new Vector2(0.2f, 2); // half of what both borders need
        Assert.Equal(6, DrawFrame().Count);
        Assert.All(Card.Quads, quad => Assert.Equal(0.1f, quad.Area.Width, 4));
    }

    [Fact]
    public void Tiles_share_their_edges_exactly_and_the_last_one_is_cut()
    {
        SpriteRenderer renderer = AddSprite();
        renderer.DrawMode = SpriteDrawMode.Tiled;
        renderer.Size = new Vector2(2.5f, 1);
        renderer.Transform.X = 0.137f;

        List<RecordedQuad> tiles = DrawFrame();

        Assert.Equal([1, 1, 0.5f], tiles.Select(tile => MathF.Round(tile.UvArea.Width, 4)));
        Assert.Equal(tiles[0].Corners[3].Position, tiles[1].Corners[0].Position);
        Assert.Equal(tiles[1].Corners[3].Position, tiles[2].Corners[0].Position);
    }

    [Fact]
    public void A_destroyed_sprite_or_texture_shows_nothing()
    {
        Object.DestroyNow(AddSprite().Sprite);
        Object.DestroyNow(AddSprite().Sprite!.Texture);

        Assert.All(DrawFrame(), quad => Assert.Equal([default], quad.Texture.Levels));
    }

    [Fact]
    public void A_mask_reaches_its_own_group_within_its_range()
    {
        SortingGroup group = AddGroup(order: 0);
        SpriteMask mask = new GameObject("Mask", group.Transform).AddComponent<SpriteMask>();
        mask.Sprite = Square();
        mask.HasCustomRange = true;
        mask.BackSortingOrder = 1;
        mask.FrontSortingOrder = 3;

        // Only 2 and 3 are in the mask's group and in its range, which begins above order 1 and ends with 3.
        AddSprite(1, order: 1, group).MaskInteraction = MaskInteraction.Inside;
        AddSprite(2, order: 99, AddGroup(order: 2, group)).MaskInteraction = MaskInteraction.Inside;
        AddSprite(3, order: 3, group).MaskInteraction = MaskInteraction.Outside;
        AddSprite(4, order: 4, group).MaskInteraction = MaskInteraction.Outside;
        AddSprite(5, order: 2).MaskInteraction = MaskInteraction.Inside;

        Assert.Equal(
            [(255, Shading.MaskShape), (2, Shading.InsideMask), (3, Shading.OutsideMask), (4, Shading.Plain)],
            DrawFrame().Select(quad => ((int)quad.Color.R, quad.Shading)));
        Assert.Equal(Card.Quads[0].Pass.Target, Card.Quads[1].Pass.Mask);
    }
}
