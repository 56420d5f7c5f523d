namespace Core.Tests;

/// <summary>Small helpers of the framework, each with a test or two.</summary>
public class HelperTests : GameTest
{
    [Fact]
    public void A_randomizer_repeats_nothing_until_it_has_run_out()
    {
        var numbers = new Randomizer(4, 0);

        Assert.Equal([0, 1, 2, 3, 4], Enumerable.Range(0, 5).Select(_ => numbers.GetRandom()).Order());
        Assert.EndsWith("again.(4,0)", Assert.Throws<InvalidOperationException>(() => numbers.GetRandom()).Message);

        var single = new Randomizer(3, 3);
        Assert.Equal((3, 3), (single.GetSemi(), single.GetSemi()));
    }

    [Fact]
    public void Numbers_come_out_as_saved_content_expects()
    {
        Assert.Equal([31000, 30995, 26959, 15495], new[] { -0.5f, 0, 1, 3.84f }.Select(ComponentExtensions.GetOrderByY));
        Assert.Equal([0.12f, 0.38f], new[] { 0.125f, 0.375f }.Select(value => value.Simplify(2))); // halves go to the even digit
        Assert.Equal((1250, -15), (Randomizer.NormalizeFloat(1.25f, 3), Randomizer.NormalizeFloat(-1.5f, 1)));
    }

    [Fact]
    public void Only_a_path_within_the_resources_has_a_name_there()
    {
        Assert.True(new ObjectPath("Assets/Resources/Sub/Thing.asset").TryGetPathInResources(out string? name));
        Assert.Equal("Thing", name);
        Assert.False(new ObjectPath("Assets/Art/Thing.png").TryGetPathInResources(out _));
    }

    [Fact]
    public void A_bare_JSON_array_is_read()
    {
        Assert.Equal([3, 1, 2], JsonHelper.GetJsonArray<int>("[3, 1, 2]"));
        Assert.Empty(JsonHelper.GetJsonArray<int>("[]"));
    }

    [Fact]
    public void Runs_of_equals_are_found_and_removed_in_a_sorted_list()
    {
        List<string> list = ["a", "bb", "cc", "dd", "eee"];
        var byLength = Comparer<string>.Create((x, y) => x.Length - y.Length);

        Assert.Equal(["cc", "bb", "dd"], list.BinarySearchRange("xx", byLength));
        list.BinarySearchRemove("xx", byLength, word => word != "cc");
        Assert.Equal(["a", "cc", "eee"], list);
    }

    [Fact]
    public void A_list_lends_its_own_buffer_and_can_be_made_from_one()
    {
        List<string> list = ["a"];

        ListUtilities<string>.ExtractBuffer(list)[0] = "changed";

        Assert.Equal(["changed"], list);
        Assert.Equal([1, 2], ListUtilities<int>.CreateFromBuffer([1, 2]));
    }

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

        Assert.All(backToFront, (group, place) =>
            Assert.Equal(backToFront[..place], backToFront.Where(other => group.IsInFront(other))));
    }

    [Theory]
    [InlineData(0.5f, 0.3f, true)]
    [InlineData(1.7f, 1.7f, false)] // in the corner of the circle's box
    [InlineData(1.35f, 1.35f, false)] // across its edge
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

        float area = 0;
        foreach (int[] triangle in new Triangulator(hook).Triangulate().Chunk(3))
        {
            (Vector2 a, Vector2 b, Vector2 c) = (hook[triangle[0]], hook[triangle[1]], hook[triangle[2]]);
            area += MathF.Abs(Vector2.Cross(b - a, c - a)) / 2;
        }

        Assert.Equal(5, area);
    }

    [Fact]
    public void Sprite_bounds_are_measured_at_full_size_and_hold_their_centre()
    {
        SpriteRenderer renderer = new GameObject().AddComponent<SpriteRenderer>();
        renderer.Sprite = Sprite.Create(new Texture2D(200, 100));
        renderer.Transform.PositionXY = new Vector2(5, 5);
        renderer.SetLocalScale(3);

        Assert.Equal(new Rect(5, 5, 2, 1), renderer.CalculateBoundsFromRenderers());
        Assert.Equal(3, renderer.Transform.LocalScale.X);
    }

    [Fact]
    public void What_shows_at_the_views_edge_is_in_view()
    {
        new GameObject { Tag = Camera.MAIN_TAG }.AddComponent<Camera>();
        SpriteRenderer renderer = new GameObject().AddComponent<SpriteRenderer>();
        renderer.Sprite = Sprite.Create(new Texture2D(200, 100));
        Rect view = ComponentExtensions.CalculateMainCameraBounds();

        // The sprite is 2 units wide.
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

    [Fact]
    public void A_safe_directory_is_there_once_it_is_asked_for()
    {
        string root = Device.Folders.PersistentData;
        string wanted = Path.Combine(root, "photos", "summer");
        var directory = new SafeDirectory(root, "photos", "summer");
        Assert.False(Device.Files.DirectoryExists(wanted));

        for (int call = 0; call < 2; call++)
        {
            Assert.Equal(wanted, directory.GetDirectory());
            Assert.True(Device.Files.DirectoryExists(wanted));
        }
    }
}
