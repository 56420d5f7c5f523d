/*
 * Checks how rows, columns, grids and fitters place and size their children. Element and Add build
 * the tree, then either a Tick or a direct Layout.Rebuild runs the layout, and AssertCovers
 * compares areas in the window. Heights count upwards from the window's lower edge, while the
 * groups fill from the top, so the first child has the greatest y.
 */
namespace Engine.Tests;

/// <summary>Tests groups that lay out their children by themselves.</summary>
public class LayoutTests : InterfaceTest
{
    [Fact]
    public void A_strip_grows_with_its_active_elements_and_stays_when_its_group_is_off()
    {
        HorizontalLayoutGroup row = Add<HorizontalLayoutGroup>(0, 0, 0, 100);
        row.Padding = new RectOffset(left: 5, right: 5, top: 10, bottom: 20);
        row.Spacing = 10;
        row.ExpandsChildHeight = true;
        // With the pivot on the left edge the strip grows only to the right, and its left end
        // stays at 0.
        row.RectTransform.Pivot = new Vector2(0, 0.5f);
        row.GameObject.AddComponent<SizeFitter>().FitsWidth = true;
        LayoutElement first = Element(row, 50);
        LayoutElement hidden = Element(row, 500);
        LayoutElement last = Element(row, 80);
        hidden.GameObject.IsActiveSelf = false;
        Element(row, 500).IgnoresLayout = true;

        Tick();
        AssertCovers(new Rect(0, 0, 5 + 50 + 10 + 80 + 5, 100), row);
        // The x is 5 + 50 + 10 = 65; the hidden element takes neither width nor spacing. The
        // height is 100 - 10 - 20 = 70, above the bottom padding of 20.
        AssertCovers(new Rect(65, 20, 80, 70), last);

        row.IsEnabled = false;
        first.PreferredWidth = 10;
        Tick();
        AssertCovers(new Rect(65, 20, 80, 70), last); // nothing has moved
    }

    /// <summary>
    /// With 400, the spare 200 all go to the flexible child. With 150, halfway between the least
    /// sum of 100 and the preferred 200, each child gets half of its own range: 80 + 10 and 20 +
    /// 40. With 50, both stay at their least and stick out of the row.
    /// </summary>
    [Theory]
    [InlineData(400, 100, 300)]
    [InlineData(150, 90, 60)]
    [InlineData(50, 80, 20)]
    public void Spare_room_goes_to_flexible_children_and_none_shrinks_below_its_least(float room, float first, float second)
    {
        HorizontalLayoutGroup row = Add<HorizontalLayoutGroup>(0, 0, room, 100);
        LayoutElement stiff = Element(row, preferredWidth: 100);
        LayoutElement flexible = Element(row, preferredWidth: 100);
        stiff.MinWidth = 80;
        flexible.MinWidth = 20;
        flexible.FlexibleWidth = 1;

        Layout.Rebuild(row.RectTransform);

        AssertCovers(new Rect(first, 90, second, 10), flexible);
    }

    [Fact]
    public void A_column_makes_room_for_the_rows_of_a_grid_inside_it()
    {
        VerticalLayoutGroup column = Add<VerticalLayoutGroup>(0, 0, 250, 600);
        column.ExpandsChildWidth = true;
        GridLayoutGroup grid = Add<GridLayoutGroup>(0, 0, 0, 0, column); // its cells are 100 × 100
        grid.Spacing = new Vector2(10, 20);
        grid.ChildAlignment = TextAnchor.UpperCenter;
        LayoutElement[] cells = [Element(grid, 1), Element(grid, 1), Element(grid, 1)];
        LayoutElement footer = Element(column, 1);

        // Two cells fit into a row of 250.
        Layout.Rebuild(column.RectTransform);
        // Two cells and their gap take 210 of 250, so the block starts at x = 20. The second row
        // is at 600 - 100 - 20 - 100 = 380, and starts at the left of the block instead of being
        // centred by itself. The footer fits right below only if the grid's height is worked out
        // after its width.
        AssertCovers(new Rect(130, 500, 100, 100), cells[1]);
        AssertCovers(new Rect(20, 380, 100, 100), cells[2]);
        AssertCovers(new Rect(0, 370, 250, 10), footer);

        grid.Constraint = GridConstraint.FixedColumnCount;
        grid.ConstraintCount = 1;
        Layout.Rebuild(column.RectTransform);
        // A single column starts at (250 - 100) / 2 = 75, and its third cell at 600 - 3 × 100 - 2
        // × 20 = 260.
        AssertCovers(new Rect(75, 260, 100, 100), cells[2]);
    }

    /// <summary>
    /// The parent is 400 × 300 and the fitter starts with 100 × 100. At a ratio of 2, the widest
    /// shape inside the parent is 400 × 200, and the smallest that covers it is 600 × 300.
    /// </summary>
    [Theory]
    [InlineData(AspectMode.FitInParent, 400, 200)]
    [InlineData(AspectMode.CoverParent, 600, 300)]
    [InlineData(AspectMode.WidthControlsHeight, 100, 50)]
    [InlineData(AspectMode.HeightControlsWidth, 200, 100)]
    public void An_aspect_fitter_keeps_the_shape(AspectMode mode, float width, float height)
    {
        AspectFitter fitter = Add<AspectFitter>(0, 0, 100, 100, Add<RectTransform>(0, 0, 400, 300));
        fitter.Mode = mode;
        fitter.AspectRatio = 2;
        Tick();

        Assert.Equal(new Vector2(width, height), fitter.RectTransform.Size);
    }

    /// <summary>Adds a child that is 10 high.</summary>
    private LayoutElement Element(Component group, float preferredWidth)
    {
        // A row or column leaves this height alone unless ExpandsChildHeight is set.
        LayoutElement element = Add<LayoutElement>(0, 0, 10, 10, group);
        element.PreferredWidth = preferredWidth;
        return element;
    }
}
