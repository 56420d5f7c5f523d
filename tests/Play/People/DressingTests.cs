using Content;
using Framework.Extensions;

namespace Play;

/// <summary>Tests how clothes look on people, what replaces what, and previews: copies of clothes that are only tried on.</summary>
public class DressingTests : PeopleTest
{
    [Fact]
    public void A_garment_replaces_one_of_its_kind_and_a_jacket_hides_sleeves_until_it_is_taken_off()
    {
        CharacterController zuri = Person("Zuri");
        Dress(zuri, Clothes.Pullover);
        Dress(zuri, Clothes.Raincoat);

        Assert.Equal(["jeans", "pullover", "raincoat"], ClothesOf(zuri));
        Assert.DoesNotContain("clothes/pullover/arm", PicturesShownBy(zuri));
        Assert.Contains(All<Outfit>(), IsTeeOnHanger);

        PressInRing(zuri, "Jacket");
        Tick();
        Assert.Contains("clothes/pullover/arm", PicturesShownBy(zuri));
        Assert.DoesNotContain("clothes/raincoat/torso", PicturesShownBy(zuri));
    }

    [Fact]
    public void A_vest_lies_over_the_shoulders_of_a_shirt_whose_sleeves_still_show()
    {
        CharacterController zuri = Person("Zuri");
        Dress(zuri, Clothes.SafetyVest);

        Assert.True(OrderOf("clothes/safety-vest/arm") > OrderOf("clothes/tee/arm")); // the vest is in front

        int OrderOf(string picture) => zuri.GetComponentsBelow<SpriteRenderer>()
            .First(part => part.IsEnabled && part.Sprite != null && Resources.PathOf(part.Sprite) == $"Pictures/{picture}").SortingOrder;
    }

    [Fact]
    public void A_dress_replaces_shirt_and_pants_and_underwear_shows_without_it()
    {
        CharacterController zuri = Person("Zuri");
        Dress(zuri, Clothes.Dress);
        Assert.Equal(["dress"], ClothesOf(zuri));
        Assert.DoesNotContain("characters/teen-girl/vest", PicturesShownBy(zuri));

        PressInRing(zuri, "Pants");
        Assert.Contains("characters/teen-girl/vest", PicturesShownBy(zuri));
        Assert.Contains("characters/teen-girl/pants-leg", PicturesShownBy(zuri));
    }

    [Fact]
    public void Babies_wear_baby_suits_and_nobody_else_does()
    {
        Dress(Person("Zuri"), Clothes.BearSuit);
        Dress(Person("Pia"), Clothes.Pullover);
        Dress(Person("Pia"), Clothes.DuckSuit);
        LeaveAndComeBack();

        Assert.Equal(["jeans", "tee"], ClothesOf(Person("Zuri")));
        Assert.Equal(["duck-suit"], ClothesOf(Person("Pia")));
    }

    [Theory, InlineData("Granny", true), InlineData("Dad", false), InlineData("Zuri", false)]
    public void Only_a_grown_woman_has_a_belly(string name, bool hasBelly)
    {
        Dress(Person(name), Clothes.MaternityDress);
        LeaveAndComeBack();

        Assert.Equal(["maternity-dress"], ClothesOf(Person(name)));
        Assert.Equal(hasBelly, PicturesShownBy(Person(name)).Contains("clothes/dress/belly"));
    }

    [Fact]
    public void A_preview_hides_what_it_would_replace_until_it_is_gone()
    {
        CharacterController zuri = Person("Zuri");
        Draggable preview = Dress(zuri, Clothes.Pullover.AsPreview());
        Assert.DoesNotContain("clothes/tee/torso", PicturesShownBy(zuri));

        Object.Destroy(preview.GameObject);
        Tick(2);
        Assert.Contains("clothes/tee/torso", PicturesShownBy(zuri));
        Assert.DoesNotContain("characters/teen-girl/vest", PicturesShownBy(zuri));
    }

    /// <param name="isLoaded">Whether the place is saved and loaded before.</param>
    [Theory, InlineData(false), InlineData(true)]
    public void A_shirt_under_a_preview_comes_off_with_it(bool isLoaded)
    {
        Dress(Person("Zuri"), Clothes.Pullover.AsPreview());
        if (isLoaded) LeaveAndComeBack();
        WaitSeconds(1);

        PressInRing(Person("Zuri"), "Shirt");
        WaitSeconds(1);

        Assert.Equal(["jeans"], ClothesOf(Person("Zuri")));
        Assert.Contains(All<Outfit>(), outfit => IsTeeOnHanger(outfit) && outfit.GetComponentAbove<PlacementCollider>() is not null);
    }

    [Fact]
    public void A_shirt_shows_again_without_its_preview_also_after_a_load()
    {
        Dress(Person("Zuri"), Clothes.Pullover.AsPreview());
        LeaveAndComeBack();

        Object.Destroy(Toy("pullover preview").GameObject);
        Tick(2);

        Assert.Contains("clothes/tee/torso", PicturesShownBy(Person("Zuri")));
    }

    [Fact]
    public void All_that_shows_of_a_person_darkens_at_night_and_is_itself_again_by_day()
    {
        CharacterController guest = AddPerson(Cast.Cook with { Name = "Guest" });
        foreach (FlatLightSource lamp in All<FlatLightSource>()) lamp.IsEnabled = false;
        foreach (FlatLightAmbient lamp in All<FlatLightAmbient>()) lamp.IsEnabled = false;
        Sky.SetDayTime(false);
        WaitSeconds(5);
        Dress(guest, Clothes.Raincoat);

        Assert.All(guest.GetComponentsBelow<SpriteRenderer>(), picture => Assert.True(picture.Color.R < 0.9f, picture.Name));
        LeaveAndComeBack();
        Sky.SetDayTime(true);
        WaitSeconds(5);
        SpriteRenderer sleeve = Part<Outfit>("Guest/raincoat").armLeftClone![0];
        Assert.Equal(Clothes.Raincoat.Color.G, sleeve.Color.G, tolerance: 0.05f);
    }

    [Fact]
    public void A_mannequin_takes_what_it_is_set_to_and_gives_it_up_unless_it_is_fixed()
    {
        CharacterMannequin dummy = Authoring.Build(() =>
        {
            Piece room = Piece.Wrap(Part<Transform>("LivingRoom").GameObject);
            Piece stand = room.AddGroup("Stand").DrawnAsIfAtY(700);
            stand.Transform.PositionXY = Board.Point(FREE_FLOOR_X, 700);
            return stand.AsMannequin(BodyKind.Woman);
        });
        dummy.acceptOutfitPants = false;

        Dress(dummy, Clothes.Dress); // covers the legs like trousers, and so is refused
        Draggable tee = Dress(dummy, Clothes.Tee);
        Assert.Equal(["tee"], ClothesOf(dummy));

        Carry(tee, 2700, 740);
        Assert.Empty(ClothesOf(dummy));

        dummy.canUndress = false;
        Carry(tee, dummy.Transform.PositionXY);
        Assert.Equal(["tee"], ClothesOf(dummy));
        Assert.False(tee.draggableCollider.IsEnabled);
    }

    [Fact]
    public void A_running_analytics_service_hears_the_plain_name_of_what_is_put_on()
    {
        Carry(AddToy(() => Clothes.Tee.Make().Named("Outfit Dad's Blue Shirt (Clone)")), Person("Zuri").Transform.PositionXY);

        Assert.Equal("outfit name=dads_blue_shirt", Device.Events[^1]);
    }

    private static bool IsTeeOnHanger(Outfit outfit) =>
        outfit is { Name: "tee", character: null } && PicturesShownBy(outfit).Contains("clothes/tee/hanger");
}
