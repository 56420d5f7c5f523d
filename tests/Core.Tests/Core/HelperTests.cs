namespace Core.Tests;

public class HelperTests : GameTest
{
    [Fact]
    public void A_veto_list_asks_each_predicate_once_in_order_and_stops_when_it_knows()
    {
        var asked = new List<string>();
        bool Answer(string name, bool answer)
        {
            asked.Add(name);
            return answer;
        }
        bool Yes() => Answer("yes", true);
        bool No() => Answer("no", false);
        var veto = new Interogation();
        Assert.True(veto.AllTrue() && veto.AllFalse() && !veto.AnyTrue() && !veto.AnyFalse());

        veto.AddListener(Yes, 10);
        veto += No;
        veto += Yes;
        Assert.False(veto.AllTrue());
        Assert.True(veto.AnyTrue());
        Assert.Equal(["no", "no", "yes"], asked);

        veto -= No;
        Assert.True(veto.AllTrue());
    }

    [Fact]
    public void A_randomizer_repeats_nothing_until_it_has_run_out()
    {
        var drawer = new Randomizer(4, 0);

        Assert.Equal([0, 1, 2, 3, 4], Enumerable.Range(0, 5).Select(_ => drawer.GetRandom()).Order());
        Assert.EndsWith("again.(4,0)", Assert.Throws<InvalidOperationException>(() => drawer.GetRandom()).Message);

        var single = new Randomizer(3, 3);
        Assert.Equal((3, 3), (single.GetSemi(), single.GetSemi()));
    }

    [Fact]
    public void Numbers_and_paths_come_out_as_saved_content_expects()
    {
        Assert.Equal([31000, 30995, 26959, 15495], new[] { -0.5f, 0, 1, 3.84f }.Select(ComponentExtensions.GetOrderByY));
        Assert.Equal([0.12f, 0.38f], new[] { 0.125f, 0.375f }.Select(value => value.Simplify(2)));
        Assert.Equal((1250, -15), (Randomizer.NormalizeFloat(1.25f, 3), Randomizer.NormalizeFloat(-1.5f, 1)));
        Assert.True(
            new ObjectPath("Assets/Resources/Sub/Thing.asset").TryGetPathInResources(out string? name) && name == "Thing");
        Assert.False(new ObjectPath("Assets/Art/Thing.png").TryGetPathInResources(out _));
    }

    [Fact]
    public void Runs_of_equals_are_found_and_removed_in_a_sorted_list()
    {
        List<string> list = ["a", "bb", "cc", "dd", "eee"];
        var byLength = Comparer<string>.Create((x, y) => x.Length - y.Length);

        Assert.Equal(["cc", "bb", "dd"], list.BinarySearchRange("xx", byLength));
        list.BinarySearchRemove("xx", byLength, word => word != "cc");
        Assert.Equal(["a", "cc", "eee"], list);
        Assert.Same(ListUtilities<string>.ExtractBuffer(list), ListUtilities<string>.ExtractBuffer(list));
        Assert.Equal([1, 2], ListUtilities<int>.CreateFromBuffer([1, 2]));
    }

    [Fact]
    public void The_outermost_groups_decide_what_is_in_front()
    {
        static SortingGroup Group(int order, SortingGroup? within = null, float z = 0)
        {
            SortingGroup group = new GameObject("group", within?.Transform).AddComponent<SortingGroup>();
            (group.SortingOrder, group.Transform.Z) = (order, z);
            return group;
        }
        SortingGroup cupboard = Group(1), cup = Group(900, cupboard), sofa = Group(5), nearerSofa = Group(5, z: -1);
        SortingGroup[] backToFront = [cupboard, cup, sofa, nearerSofa];

        foreach ((int i, SortingGroup a) in backToFront.Index())
            Assert.Equal(backToFront.Index().Select(b => i > b.Index), backToFront.Select(b => a.IsInFront(b)));
    }

    [Theory]
    [InlineData(0.5f, 0.3f, true)]
    [InlineData(1.7f, 1.7f, false)] // in the corner of the circle's box
    [InlineData(1.35f, 1.35f, false)] // across its edge
    public void A_collider_is_inside_a_round_one_only_if_all_of_it_is(float x, float y, bool isInside)
    {
        CircleCollider2D bowl = new GameObject().AddComponent<CircleCollider2D>();
        CircleCollider2D pea = new GameObject().AddComponent<CircleCollider2D>();
        (bowl.Radius, pea.Radius, pea.Transform.PositionXY) = (2, 0.2f, new Vector2(x, y));

        Assert.Equal(isInside, pea.IsInsideCollider(bowl));
    }

    [Fact]
    public void A_concave_polygon_is_covered_by_its_triangles_exactly()
    {
        Vector2[] hook = [new(0, 0), new(0, 3), new(1, 3), new(1, 1), new(3, 1), new(3, 0)];

        float area = new Triangulator(hook).Triangulate().Chunk(3)
            .Sum(at => MathF.Abs(Vector2.Cross(hook[at[1]] - hook[at[0]], hook[at[2]] - hook[at[0]])) / 2);

        Assert.Equal(5, area);
    }

    [Fact]
    public void Sprite_bounds_are_measured_at_full_size_and_hold_their_centre()
    {
        SpriteRenderer renderer = new GameObject().AddComponent<SpriteRenderer>();
        (renderer.Sprite, renderer.Transform.PositionXY) = (Sprite.Create(new Texture2D(200, 100)), new Vector2(5, 5));
        renderer.SetLocalScale(3);

        Assert.Equal(new Rect(5, 5, 2, 1), renderer.CalculateBoundsFromRenderers());
        Assert.Equal(3, renderer.Transform.LocalScale.X);
    }

    [Fact]
    public void A_photograph_leaves_nothing_behind_and_its_subject_where_it_was()
    {
        var subject = new GameObject("teddy");
        (subject.AddComponent<SpriteRenderer>().Sprite, subject.Transform.PositionXY) =
            (Sprite.Create(new Texture2D(8, 8)), Vector2.One);

        Texture2D photograph = new GameObjectCapture().Capture(32, 16, subject);

        Assert.Equal(("photograph ofteddy", 32, 16), (photograph.Name, photograph.Width, photograph.Height));
        Assert.Equal(Vector2.One, subject.Transform.PositionXY);
        Assert.Empty(Resources.FindAll<RenderTexture>());
        Assert.Empty(Resources.FindAll<Camera>());
    }

    [Fact]
    public void A_photograph_that_cannot_be_read_back_leaves_no_film_on_the_card_and_its_subject_where_it_was()
    {
        var card = new RecordingGraphics { FailsToRead = true };
        StartGame(new GameSetup { Graphics = card });
        var subject = new GameObject("teddy");
        (subject.AddComponent<SpriteRenderer>().Sprite, subject.Transform.PositionXY) =
            (Sprite.Create(new Texture2D(8, 8)), Vector2.One);

        Assert.Throws<IOException>(() => new GameObjectCapture().Capture(32, 16, subject));

        Assert.DoesNotContain(card.Textures.Values, texture => texture is { Width: 32, Height: 16 });
        Assert.Equal(Vector2.One, subject.Transform.PositionXY);
        Assert.Empty(Resources.FindAll<Camera>());
    }
}
