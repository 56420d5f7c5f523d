/*
 * Checks that the place of a rectangle follows from its anchors and offsets, whichever way it was
 * set. The tests build small trees with Add, which anchors objects to the parent's lower left
 * corner, then change a parent, a position or the window and compare the areas in the world.
 * Except after a resize, no frame passes before the comparison, so places must be right at once.
 */
namespace Engine.Tests;

/// <summary>Tests where rectangles are, which are measured from anchors on their parents.</summary>
public class RectTransformTests : InterfaceTest
{
    [Fact]
    public void It_takes_the_place_of_the_plain_transform()
    {
        _ = new GameObject("Before", Canvas.Transform);
        var target = new GameObject("Target", Canvas.Transform);
        _ = new GameObject("After", Canvas.Transform);
        RectTransform child = Add<RectTransform>(5, 5, 10, 10, target.Transform);
        target.Transform.LocalPosition = new Vector3(30, 40, 2);

        RectTransform rectangle = target.AddComponent<RectTransform>();

        // The new component replaces the old transform, and so must take over its place between
        // Before and After as well as its child.
        Assert.Same(rectangle, Canvas.Transform.GetChild(1));
        Assert.Same(rectangle, child.Parent);
        Assert.Equal(new Vector3(30, 40, 2), rectangle.AnchoredPosition3D);
        AssertCovers(new Rect(rectangle.WorldRect.Min + new Vector2(5, 5), new Vector2(10, 10)), child);
    }

    [Fact]
    public void A_change_above_counts_at_once_all_the_way_down()
    {
        RectTransform panel = Add<RectTransform>(100, 100, 200, 100);
        RectTransform lining = Add<RectTransform>(0, 0, 0, 0, panel);
        lining.Stretch(margin: 10);

        // A square of 20 pixels, inside the lining's upper right corner.
        RectTransform corner = Add<RectTransform>(-20, -20, 20, 20, lining);
        // Moving the anchors keeps the offsets of -20 and 0, which now count from the upper right
        // corner. The square thus ends exactly in that corner.
        corner.AnchorMin = Vector2.One;
        corner.AnchorMax = Vector2.One;

        // The panel becomes 300 × 150, so the lining ends at (390, 240). The corners are listed
        // from the lower left over the upper left, 20 pixels apart.
        panel.OffsetMax += new Vector2(100, 50);

        AssertCovers(new Rect(110, 110, 280, 130), lining);
        var corners = new Vector3[4];
        corner.GetWorldCorners(corners);
        Assert.Equal([new(370, 220, 0), new(370, 240, 0), new(390, 240, 0), new(390, 220, 0)], corners);
    }

    [Fact]
    public void Moving_it_as_a_transform_moves_it_from_its_anchors()
    {
        RectTransform panel = Add<RectTransform>(0, 0, 100, 100);
        panel.LocalY += 70;
        Assert.Equal(new Vector2(50, 120), panel.AnchoredPosition); // the panel's middle

        // The resize places the panel anew from its anchors. It stays 70 above the lower edge only
        // because setting LocalY has also changed the anchored position.
        Screen.Resize(800, 800);
        Tick();
        AssertCovers(new Rect(0, 70, 100, 100), panel);
    }

    [Fact]
    public void Under_a_new_parent_it_keeps_its_place_in_the_world_or_at_its_anchors()
    {
        RectTransform box = Add<RectTransform>(300, 300, 200, 200);
        RectTransform staying = Add<RectTransform>(10, 20, 30, 40);
        RectTransform moving = Add<RectTransform>(10, 20, 30, 40);

        // To stay where it is, this one must get new offsets from the box. The other keeps its
        // offsets of (10, 20), and so moves to (310, 320).
        staying.SetParent(box);
        moving.SetParent(box, keepWorld: false);

        AssertCovers(new Rect(10, 20, 30, 40), staying);
        AssertCovers(new Rect(310, 320, 30, 40), moving);
    }

    [Fact]
    public void A_clone_hangs_on_its_new_parent_as_the_original_does_on_the_old()
    {
        Image original = Add<Image>(10, 20, 30, 40);
        Add<RectTransform>(0, 0, 0, 0, original).Stretch(margin: 5);

        Image clone = Object.Clone(original, Add<RectTransform>(300, 300, 200, 200));

        // The clone keeps its offsets from the new parent, and the copied child its margin of 5,
        // which gives (315, 325) and 20 × 30.
        AssertCovers(new Rect(310, 320, 30, 40), clone);
        AssertCovers(new Rect(315, 325, 20, 30), clone.Transform.GetChild(0));
    }
}
