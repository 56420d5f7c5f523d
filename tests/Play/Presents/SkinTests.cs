using Content;
using Framework.Custom;

namespace Play;

/// <summary>
/// Tests of the looks of furniture, which the code also calls skins. A button shows an icon beside each piece of furniture that has several
/// looks, and a tap on the icon opens a chooser.
/// </summary>
public class SkinTests() : PresentsTest(LivingRoom.Definition)
{
    [Fact]
    public void A_given_look_is_announced_chosen_and_kept()
    {
        // The second gift is a starry look for the sofa. A badge on the button announces it.
        ShortenFirstWait();
        CollectGift();
        NextMorning();
        CollectGift();
        GameObject badge = Skins.menuSkinsButton!.Transform.GetChild(0).GameObject;
        Assert.True(badge.IsActiveInHierarchy);

        // The button shows the icon beside the sofa, and none beside the armchair, which has only one look.
        Click(Skins.menuSkinsButton);
        Assert.False(badge.IsActiveSelf);
        Assert.True(IsShown("Sofa looks/Skin icon/New"));
        Assert.False(IsShown("Armchair looks/Skin icon"));

        // In the chooser, the child looks at the last look, and only then puts it on the sofa.
        Tap("Sofa looks/Skin icon");
        SkinController chooser = Find<SkinController>();
        Tap(chooser.previousSkinButton.Transform.PositionXY);
        Assert.Equal(Looks.StarrySofa.Preview.Value, chooser.skinPreviewIcon.Sprite);
        Assert.True(HasLook("Sofa", Looks.PlainSofa));
        Tap(chooser.applySkinButton.Transform.PositionXY);
        Assert.True(chooser == null && HasLook("Sofa", Looks.StarrySofa));

        // A second press hides the icons.
        Click(Skins.menuSkinsButton);
        Assert.False(IsShown("Sofa looks/Skin icon"));

        // The sofa keeps its look after a restart, and even after a reset.
        Restart();
        Assert.True(HasLook("Sofa", Looks.StarrySofa));
        ResetWorld();
        Enter(LivingRoom.Definition);
        Assert.True(HasLook("Sofa", Looks.StarrySofa));

        // In the street nothing has looks to choose from, so there is no button.
        Enter(Street.Definition);
        Assert.False(Skins.menuSkinsButton.GameObject.IsActiveSelf);
    }

    [Theory, InlineData("LivingRoom", "Sofa"), InlineData("Kitchen", "Fridge")]
    public void The_looks_button_offers_a_choice_before_any_gift(string place, string furniture)
    {
        Enter(place);
        LookAt(Rooms.CurrentRoom!.RightLimit); // the furniture is out of view there
        Click(Skins.menuSkinsButton!);
        Assert.True(IsShown($"{furniture} looks/Skin icon"));

        // The view moves to an icon.
        WaitSeconds(1);
        Rect view = ComponentExtensions.CalculateMainCameraBounds();
        Assert.Contains(All<Skin>(), wearer => wearer.skinReceivedIcon.GameObject.IsActiveInHierarchy
            && view.Contains(wearer.skinReceivedIcon.Transform.PositionXY));
    }

    [Fact]
    public void The_looks_button_stays_away_from_a_room_in_which_nothing_has_a_second_look_yet()
    {
        Enter(SeaBed.Definition);
        Assert.False(Skins.menuSkinsButton!.GameObject.IsActiveSelf);

        All<Skin>()[0].AddSkin(Looks.LagoonSofa.Value, save: true);
        LeaveAndComeBack();
        Assert.True(Skins.menuSkinsButton.GameObject.IsActiveSelf);
    }

    [Fact]
    public void The_looks_button_leaves_with_its_room()
    {
        Assert.True(Skins.menuSkinsButton!.GameObject.IsActiveSelf);
        Rooms.SaveUnloadAndGoToMainMenu();
        WaitUntil(() => All<Skin>().Count == 0);
        Assert.False(Skins.menuSkinsButton.GameObject.IsActiveSelf);
    }

    [Fact]
    public void A_chooser_that_a_pause_has_closed_opens_at_the_next_tap()
    {
        Click(Skins.menuSkinsButton!);
        Tap("Sofa looks/Skin icon");
        PauseAndResume();
        WaitSeconds(1);
        Assert.Null(Scenes.FindComponent<SkinController>());

        Tap("Sofa looks/Skin icon");
        Assert.NotNull(Scenes.FindComponent<SkinController>());
    }

    [Fact]
    public void What_another_app_wrote_meanwhile_survives_a_write()
    {
        var lookFromOtherApp = new SkinStateInfo("Shell", ["Pearl"], 0);
        Saves.SkinStateInfos = [.. Saves.SkinStateInfos, lookFromOtherApp];
        LooksOf("Sofa").AddSkin(Looks.WavySofa, save: true);

        Assert.Contains(Saves.SkinStateInfos, state => state.HasTag("Pearl"));
        Assert.True(Saves.IsSkinDelivered(Looks.WavySofa!));
    }

    [Fact]
    public void A_look_that_was_chosen_in_another_app_shows_here()
    {
        Skin sofa = LooksOf("Sofa");
        string[] received = [Looks.PlainSofa.Value.Name, Looks.BlueSofa.Value.Name];
        const int CHOSEN = 1; // the index of the blue look
        Saves.SkinStateInfos = [new SkinStateInfo(sofa.Name, received, CHOSEN)];
        LeaveAndComeBack();
        Assert.True(HasLook("Sofa", Looks.BlueSofa));
    }

    [Fact]
    public void Every_look_can_be_had()
    {
        List<SkinTag?> available = [];
        foreach (PlaceDefinition place in Places)
        {
            Enter(place);
            available.AddRange(FindLooksFromTheStart());
            available.AddRange(FindLooksAmongGifts());
            available.AddRange(FindLooksForSale());
        }
        Assert.All(Looks.All, look => Assert.True(available.Contains(look.Value), look.Path));
    }

    private static IEnumerable<SkinTag?> FindLooksFromTheStart() =>
        All<Skin>().SelectMany(furniture => furniture.skinTags.Take(furniture.defaultSkins));

    /// <summary>Finds the looks in this place that are the gift of a day, in any game's week of gifts.</summary>
    private static IEnumerable<SkinTag?> FindLooksAmongGifts()
    {
        IEnumerable<DailyGiftManagerData> weeks = Gifts.otherWeeks.Append(Gifts.data);
        return All<DailyGiftSkin>().Where(gift => weeks.Any(week => week.GetDailyGiftIndex(gift) >= 0)).Select(gift => gift.skinTag);
    }

    private static IEnumerable<SkinTag?> FindLooksForSale() =>
        All<DailySkinChanger>().SelectMany(stall => stall.skins.Select(ware => ware.skintag));
}
