namespace Core.Tests;

/// <summary>Tests which skins a piece of furniture has, and how they are bought. A skin is a look, here for a sofa.</summary>
public class SkinOwnershipTests() : GiftTest(new GiftScene())
{
    [Fact]
    public void A_game_without_gifts_stays_without_after_a_pause_and_writes_no_skins()
    {
        Scene.HasGifts = false;
        Restart();
        Gifts.ResumeDailyGifts();

        Assert.False(Gifts.enableDailyGifts);
        Assert.Equal(1, Build(BuildSofa).ReceivedSkinsCount); // every sofa has one from the start
        Assert.Empty(Saves.SkinStateInfos);
    }

    [Fact]
    public void Without_a_catalogue_rooms_still_load()
    {
        Scene.HasCatalogue = false;
        Restart();
        ExpectError("Please assign a SkinsManagerData");
        StartNewWorld(() => BuildSofa());
        LeaveAndComeBack();
        Assert.Equal(3, Find<Skin>().skinTags.Count());
    }

    [Fact]
    public void A_look_that_is_chosen_but_not_owned_gives_way_to_the_first()
    {
        Saves.SkinStateInfos = [new("Sofa", ["Plain", "Gone", "Striped"], selectedIndex: 5)]; // there is no skin "Gone" any more
        Restart();
        Skin sofa = Build(BuildSofa);

        Assert.Equal(2, sofa.ReceivedSkinsCount);
        Assert.Equal(0, sofa.CurrentIndex);
        Assert.Equal(0, Saves.SkinStateInfos[0].selectedIndex);

        Assert.False(sofa.AddSkin(GiftScene.Striped, save: true)); // the sofa has this one already
        Assert.False(sofa.AddSkin(new SkinTag { Name = "Another thing's" }, save: true));
    }

    [Fact]
    public void Purchases_wait_until_they_are_saved_and_a_skin_is_sold_once()
    {
        SkinBuyHandler skins = Build(() => new GameObject("Till").AddComponent<SkinBuyHandler>());
        DraggableBuyHandler toys = skins.GameObject.AddComponent<DraggableBuyHandler>();
        var ball = new KeyTag { Name = "Ball" };
        for (int purchase = 0; purchase < 2; purchase++)
        {
            skins.UnlockItem(GiftScene.Striped, "Home", autosave: false);
            toys.UnlockItem(ball, "", autosave: false);
        }
        Assert.False(skins.IsItemUnlocked(GiftScene.Striped));
        Assert.False(toys.IsItemUnlocked(ball));

        skins.SaveItems();
        toys.SaveItems();
        Assert.Single(Saves.BoughtSkins); // one skin is enough for all furniture
        Assert.Equal(2, Saves.DraggableGifts.Count); // but there can be two balls

        // A skin is delivered once a sofa has it.
        Assert.False(skins.IsItemDelivered(GiftScene.Striped));
        Assert.False(toys.IsItemDelivered(ball));
        Build(BuildSofa).AddSkin(GiftScene.Striped, save: true);
        Assert.True(skins.IsItemDelivered(GiftScene.Striped));
    }
}
