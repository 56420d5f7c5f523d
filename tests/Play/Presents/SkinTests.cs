using Content;
using Framework.Custom;

namespace Play;

public class SkinTests() : PresentsTest(LivingRoom.Definition)
{
    [Fact]
    public void A_given_look_is_announced_chosen_and_kept()
    {
        ShortenFirstWait();
        CollectGift();
        NextMorning();
        CollectGift();
        GameObject badge = Skins.menuSkinsButton!.Transform.GetChild(0).GameObject;
        Assert.True(badge.IsActiveInHierarchy);

        Click(Skins.menuSkinsButton);
        Assert.False(badge.IsActiveSelf);
        Assert.True(IsShown("Sofa looks/Skin icon/New"));
        Assert.False(IsShown("Armchair looks/Skin icon"));

        Tap("Sofa looks/Skin icon");
        SkinController chooser = Find<SkinController>();
        Tap(chooser.previousSkinButton.Transform.PositionXY);
        Assert.Equal(Looks.StarrySofa.Preview.Value, chooser.skinPreviewIcon.Sprite);
        Assert.True(HasLook("Sofa", Looks.PlainSofa));
        Tap(chooser.applySkinButton.Transform.PositionXY);
        Assert.True(chooser == null && HasLook("Sofa", Looks.StarrySofa));

        Click(Skins.menuSkinsButton);
        Assert.False(IsShown("Sofa looks/Skin icon"));
        Restart();
        Assert.True(HasLook("Sofa", Looks.StarrySofa));
        ResetWorld();
        Enter(LivingRoom.Definition);
        Assert.True(HasLook("Sofa", Looks.StarrySofa));
        Enter(Street.Definition);
        Assert.False(Skins.menuSkinsButton.GameObject.IsActiveSelf);
    }

    [Theory, InlineData("LivingRoom", "Sofa"), InlineData("Kitchen", "Fridge")]
    public void The_looks_button_offers_a_choice_before_any_gift(string place, string furniture)
    {
        Enter(place);
        LookAt(Rooms.CurrentRoom!.RightLimit); // far from it
        Click(Skins.menuSkinsButton!);
        Assert.True(IsShown($"{furniture} looks/Skin icon"));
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
        Saves.SkinStateInfos = [.. Saves.SkinStateInfos, new SkinStateInfo("Shell", ["Pearl"], 0)];
        LooksOf("Sofa").AddSkin(Looks.WavySofa, save: true);

        Assert.Contains(Saves.SkinStateInfos, state => state.HasTag("Pearl"));
        Assert.True(Saves.IsSkinDelivered(Looks.WavySofa!));
    }

    [Fact]
    public void A_look_that_was_chosen_in_another_app_shows_here()
    {
        Skin sofa = LooksOf("Sofa");
        Saves.SkinStateInfos = [new SkinStateInfo(sofa.Name, [Looks.PlainSofa.Value.Name, Looks.BlueSofa.Value.Name], 1)];
        LeaveAndComeBack();
        Assert.True(HasLook("Sofa", Looks.BlueSofa));
    }

    [Fact]
    public void Every_look_can_be_had()
    {
        List<SkinTag?> toHave = [];
        foreach (PlaceDefinition place in Places)
        {
            Enter(place);
            toHave.AddRange(All<Skin>().SelectMany(skin => skin.skinTags.Take(skin.defaultSkins)));
            toHave.AddRange(All<DailyGiftSkin>()
                .Where(gift => Gifts.otherWeeks.Append(Gifts.data).Any(week => week.GetDailyGiftIndex(gift) >= 0))
                .Select(gift => gift.skinTag));
            toHave.AddRange(All<DailySkinChanger>().SelectMany(stall => stall.skins.Select(ware => ware.skintag)));
        }
        Assert.All(Looks.All, look => Assert.True(toHave.Contains(look.Value), look.Path));
    }
}
