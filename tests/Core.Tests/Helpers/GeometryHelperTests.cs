namespace Core.Tests;

/// <summary>Helpers of the framework that measure things and tell where they are.</summary>
public class GeometryHelperTests : GameTest
{
    [Fact]
    public void The_outermost_groups_decide_what_is_in_front()
    {
        static SortingGroup Group(int order, SortingGroup? within = null, float z = 0)
        {
            SortingGroup group = new GameObject("group", within?.Transform).AddComponent<SortingGroup>();
            group.SortingOrder = order;
            group.Transform.Z = z;
            return group;
        }
        SortingGroup cupboard = Group(1);
        SortingGroup cup = Group(900, cupboard);
        SortingGroup sofa = Group(5);
        SortingGroup nearerSofa = Group(5, z: -1);
        SortingGroup[] backToFront = [cupboard, cup, sofa, nearerSofa];

        // Each group is in front of all groups before it in the list, and of no other.
        for (int place = 0; place < backToFront.Length; place++)
        {
            SortingGroup group = backToFront[place];
            SortingGroup[] behind = backToFront[..place];
            Assert.Equal(behind, backToFront.Where(other => group.IsInFront(other)));
        }
    }

    // A bowl with a radius of 2 is in the middle, and a pea with a radius of 0.2 is at x and y.
    [Theory]
    [InlineData(0.5f, 0.3f, true)]
    [InlineData(1.7f, 1.7f, false)] // in a corner of the square around the bowl
    [InlineData(1.35f, 1.35f, false)] // across the bowl's edge
    public void A_collider_is_inside_a_round_one_only_if_all_of_it_is(float x, float y, bool isInside)
    {
        CircleCollider2D bowl = new GameObject().AddComponent<CircleCollider2D>();
        CircleCollider2D pea = new GameObject().AddComponent<CircleCollider2D>();
        bowl.Radius = 2;
        pea.Radius = 0.2f;
        pea.Transform.PositionXY = new Vector2(x, y);

        Assert.Equal(isInside, pea.IsInsideCollider(bowl));
    }

    [Fact]
    public void A_concave_polygon_is_covered_by_its_triangles_exactly()
    {
        Vector2[] hook = [new(0, 0), new(0, 3), new(1, 3), new(1, 1), new(3, 1), new(3, 0)];
        const float HOOK_AREA = 1 * 3 + 2 * 1; // an upright bar, and one that lies beside its foot

        float area = 0;
        foreach (int[] corners in new Triangulator(hook).Triangulate().Chunk(3))
        {
            Vector2 a = hook[corners[0]];
            Vector2 b = hook[corners[1]];
            Vector2 c = hook[corners[2]];
            area += MathF.Abs(Vector2.Cross(b - a, c - a)) / 2;
        }

        Assert.Equal(HOOK_AREA, area);
    }

    [Fact]
    public void Sprite_bounds_are_measured_at_full_size_and_hold_their_centre()
    {
        SpriteRenderer renderer = new GameObject().AddComponent<SpriteRenderer>();
        renderer.Sprite = Sprite.Create(new Texture2D(200, 100)); // 2 units wide and 1 high
        renderer.Transform.PositionXY = new Vector2(5, 5);
        renderer.SetLocalScale(3);

        // The rectangle has the sprite's centre where others have their corner, and its size without the scale.
        Assert.Equal(new Rect(5, 5, 2, 1), renderer.CalculateBoundsFromRenderers());
        Assert.Equal(3, renderer.Transform.LocalScale.X); // as before
    }

    [Fact]
    public void What_shows_at_the_views_edge_is_in_view()
    {
        new GameObject { Tag = Camera.MAIN_TAG }.AddComponent<Camera>();
        SpriteRenderer renderer = new GameObject().AddComponent<SpriteRenderer>();
        renderer.Sprite = Sprite.Create(new Texture2D(200, 100)); // 2 units wide
        Rect view = ComponentExtensions.CalculateMainCameraBounds();

        // The sprite is placed by its middle, and reaches one unit to each side.
        Assert.False(IsInViewAt(view.Min.X - 1.1f));
        Assert.True(IsInViewAt(view.Min.X - 0.9f));
        Assert.True(IsInViewAt(view.Max.X + 0.9f));
        Assert.False(IsInViewAt(view.Max.X + 1.1f));

        bool IsInViewAt(float x)
        {
            renderer.Transform.X = x;
            return renderer.IsInView();
        }
    }
}
