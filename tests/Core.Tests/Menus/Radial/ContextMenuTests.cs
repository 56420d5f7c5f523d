using Framework.Extensions;
using static Framework.Extensions.ContextMenu;

namespace Core.Tests;

/// <summary>
/// Tests the menu whose buttons fly out of its middle. Here it has three buttons, which form a row to its right.
/// </summary>
public class ContextMenuTests : FrameworkTest
{
    private const float OPENING_SECONDS = 0.7f; // with three buttons

    private static readonly Vector2 _besideMenu = new(8, 7);

    [Fact]
    public void Buttons_spring_out_one_after_another_and_one_that_is_off_stays_away()
    {
        ContextMenu menu = BuildMenu();
        menu.ChangeButtonState(1, enabled: false, active: false);
        Assert.Empty(ShownButtons(menu));

        menu.Open();
        Tick(3);
        Assert.True(Button(menu, 0).LocalX > 0);
        Assert.Equal(0, Button(menu, 2).LocalX);
        Assert.False(menu.isOpen);

        WaitSeconds(OPENING_SECONDS);
        Assert.True(menu.isOpen);
        Assert.Equal([0, 2], ShownButtons(menu));
        AssertNear(menu.modules[2].position, Button(menu, 2).LocalPosition);

        menu.Close(0, force: false, silent: true);
        Assert.Empty(ShownButtons(menu));
    }

    [Theory]
    [InlineData(CloseMode.Always, false, false, true)]
    [InlineData(CloseMode.OnButton, true, false, false)]
    [InlineData(CloseMode.Toggle, true, true, false)]
    [InlineData(CloseMode.Never, true, true, true)]
    public void Its_mode_says_what_it_stays_open_through(
        CloseMode mode, bool staysAfterTapBeside, bool staysAfterTapOnButton, bool staysAfterSecondOpen)
    {
        ContextMenu menu = BuildMenu(menu => menu.closeMode = mode);
        var tapped = new List<int>();
        menu.modules[1].interactionBase!.OnTap += (_, index) => tapped.Add(index);

        Assert.Equal(staysAfterTapBeside, StaysOpenThrough(() => Tap(_besideMenu)));
        Assert.Equal(staysAfterTapOnButton, StaysOpenThrough(() => Tap(Button(menu, 1).PositionXY)));
        Assert.Equal(staysAfterSecondOpen, StaysOpenThrough(menu.Open));
        Assert.Equal([1], tapped);

        bool StaysOpenThrough(Action act)
        {
            if (!menu.isOpen) menu.Open();
            WaitSeconds(1.5f);
            act();
            WaitSeconds(OPENING_SECONDS);
            return menu.isOpen;
        }
    }

    [Fact]
    public void It_closes_by_itself_unless_a_button_is_used()
    {
        ContextMenu menu = BuildMenu(menu =>
        {
            menu.closeMode = CloseMode.Toggle;
            menu.autoClose = 2;
        });
        menu.Open();
        WaitSeconds(1.5f);
        Tap(Button(menu, 0).PositionXY); // the two seconds begin again
        WaitSeconds(1.5f);
        Assert.True(menu.isOpen);
        WaitSeconds(0.6f);
        Assert.False(menu.isOpen);
    }

    [Theory]
    [InlineData(FlipMode.IfOutsideScreen, -4, false)]
    [InlineData(FlipMode.IfOutsideScreen, 4, true)]
    [InlineData(FlipMode.IfOnRightSide, 1, true)]
    [InlineData(FlipMode.IfOnLeftSide, 1, false)]
    public void All_buttons_open_mirrored_if_one_must(FlipMode mode, float unitsFromViewCentre, bool isMirrored)
    {
        ContextMenu menu = BuildMenu(menu =>
        {
            menu.flipMode = mode;
            menu.Transform.X = Camera.Main!.Transform.X + unitsFromViewCentre;
        });
        menu.Open();
        WaitSeconds(OPENING_SECONDS);
        Assert.All(menu.modules, module => Assert.Equal(isMirrored, module.interactionBase!.Transform.LocalX < 0));
    }

    [Fact]
    public void A_button_that_is_off_takes_the_menus_tint_or_its_own()
    {
        ContextMenu menu = BuildMenu();
        menu.ChangeButtonDisableTint(1, Color.Hex(0xff0000));
        int[] indexes = [-1, 0, 1, 3]; // there is no button -1 or 3
        foreach (int index in indexes) menu.ChangeButtonState(index, enabled: true, active: false);
        Assert.Equal(
            [menu.disabledTint, Color.Hex(0xff0000), Color.White],
            menu.GetComponentsBelow<SpriteRenderer>(includeInactive: true).Select(picture => picture.Color));
    }

    [Fact]
    public void Put_away_while_it_opens_it_opens_again_at_the_next_tap()
    {
        ContextMenu menu = BuildMenu(menu => menu.closeMode = CloseMode.Toggle);
        menu.Open();
        Tick(3);
        menu.Close(0, force: true, silent: true);
        WaitSeconds(OPENING_SECONDS);

        menu.Open();
        WaitSeconds(OPENING_SECONDS);
        Assert.Equal([0, 1, 2], ShownButtons(menu));
    }

    [Fact]
    public void Saved_open_it_comes_back_closed_and_works()
    {
        BuildMenu().Open();
        WaitSeconds(OPENING_SECONDS);
        LeaveAndComeBack();

        ContextMenu menu = Find<ContextMenu>();
        Assert.Empty(ShownButtons(menu));
        WaitSeconds(OPENING_SECONDS);
        menu.Open();
        WaitSeconds(OPENING_SECONDS);
        Assert.Equal([0, 1, 2], ShownButtons(menu));
    }

    private static Transform Button(ContextMenu menu, int index) => menu.modules[index].interactionBase!.Transform;

    private static int[] ShownButtons(ContextMenu menu) =>
        [.. menu.GetComponentsBelow<ContextMenuBase>().Select(button => button.index)];

    private ContextMenu BuildMenu(Action<ContextMenu>? adjust = null)
    {
        ContextMenu built = Build(() =>
        {
            ContextMenu menu = Things.AddObject("Menu", 2, 3).AddComponent<ContextMenu>();
            menu.modules = [.. Enumerable.Range(1, 3).Select(i => AddButton(menu, i * 1.2f))];
            adjust?.Invoke(menu);
            return menu;
        });
        WaitSeconds(OPENING_SECONDS);
        return built;

        static ContextMenuModule AddButton(ContextMenu menu, float x)
        {
            GameObject button = Things.AddClickable(2, 3).GameObject;
            button.SetParent(menu);
            button.AddComponent<SpriteRenderer>();
            return new() { interactionBase = button.AddComponent<ContextMenuClickable>(), position = new(x, 0, 0) };
        }
    }
}
