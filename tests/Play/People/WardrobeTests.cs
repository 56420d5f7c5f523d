using Content;
using Framework.Extensions;

namespace Play;

/// <summary>Tests that all clothes and accessories can be found in the game, put on and taken off, and that none is ever lost.</summary>
public class WardrobeTests : PeopleTest
{
    private static IEnumerable<Wearable> Pieces => Clothes.All.SelectMany(each => each.Pieces);

    [Fact]
    public void Every_picture_of_clothes_or_glasses_belongs_to_something_to_wear()
    {
        List<string> drawn = [];
        foreach (Picture picture in Pictures.All)
        {
            string[] path = picture.Path.Split('/'); // such as "Pictures/clothes/tee/torso"
            bool isWorn = path[1] == "clothes" || (path[1] == "faces" && path[2].Contains("glasses"));
            if (isWorn) drawn.Add(path[2].Replace("-detail", ""));
        }

        IEnumerable<string> worn = Pieces.Select(piece => piece.Name);
        Assert.Equal(["nothing"], drawn.Except(worn)); // an empty picture
    }

    [Fact]
    public void All_lies_in_the_bedroom_or_the_shop_but_for_what_belongs_to_a_job_or_a_game()
    {
        Wearable[] elsewhere =
        [
            // for work
            Clothes.SafetyVest, Clothes.Stethoscope, Clothes.FireHelmet, Clothes.GardenGloves, Clothes.MuddyBoots, Clothes.Goggles,

            // for sports
            Clothes.Shorts, Clothes.RollerSkates, Clothes.IceSkates, Clothes.Skis, Clothes.BalletShoes,

            // for the water
            Clothes.DivingMask, BathingClothes.Flippers, BathingClothes.Swimsuit, BathingClothes.Trunks, BathingClothes.SwimShirt,
            BathingClothes.BabySwimsuit, BathingClothes.SwimCap,

            // for fairies and pirates
            FairyHouseDressing.AcornHat, FairyGardenPeople.RoseWings, FairyGardenPeople.MintWings,
            PirateHats.Captain, PirateHats.Red, PirateHats.RedBandana, PirateHats.TealBandana,

            // for other games in one place
            Clothes.TopHat, Clothes.Bow, SalonGuests.FaceCream, GhostRoomPeople.WitchHat, WitchKitchenThings.Underpants,

            // for the ball
            BallClothes.Gown, BallClothes.CourtCoat, BallClothes.KingsCrown, BallClothes.PrincesCrown, BallClothes.FlowerCrown,
            BallClothes.HeartTiara, BallClothes.StarTiara,
            BallClothes.CatMask, BallClothes.FeatherMask, BallClothes.SunMask, BallClothes.ButterflyMask,
        ];
        List<string> inWardrobes = [];
        List<string> inTown = [];
        foreach (PlaceDefinition place in Places)
        {
            Enter(place);
            RemoveEverybody();
            List<string> found = [.. All<Draggable>(includeInactive: true).Select(thing => thing.Name)];
            inTown.AddRange(found);
            if (place == Bedroom.Definition || place == Shop.Definition) inWardrobes.AddRange(found);
        }

        Assert.Empty(Pieces.Select(piece => piece.Name).Except(inTown));
        IEnumerable<Wearable> usual = Pieces.Except(elsewhere.SelectMany(each => each.Pieces));
        Assert.Empty(usual.Select(piece => piece.Name).Except(inWardrobes));
    }

    [Fact]
    public void What_comes_off_while_somebody_poses_for_the_strip_falls_beside_them()
    {
        CharacterController granny = Person("Granny");
        SocketHandlerBase pullover = granny.socketData.outfit!.Elements[0];
        Photograph(granny, meanwhile: () => granny.socketData.outfit.TryToRemove(pullover, drop: true));
        WaitSeconds(1);

        Assert.Equal(granny.Transform.X, pullover.Transform.X, tolerance: 2f);
        Assert.NotNull(pullover.GetComponentAbove<PlacementCollider>());
    }

    [Fact]
    public void Who_poses_for_the_strip_comes_back_behind_the_trumpet_at_their_feet()
    {
        Enter(Playground.Definition);
        Photograph(Person("Salome")); // takes her out of the room for a moment
        Assert.True(Toy("Salome").sortingGroup.SortingOrder < Toy("trumpet").sortingGroup.SortingOrder);
    }

    [Fact]
    public void Every_garment_is_put_on_with_a_finger_and_taken_off_from_the_ring()
    {
        Garment foldedTee = Clothes.Tee with { Folded = Pictures.Shop.FoldedClothes1 }; // looks otherwise until it is put on
        foreach (Garment garment in Clothes.All.OfType<Garment>().Append(foldedTee))
        {
            CastMember babyOrChild = garment.Cut == Cut.BabySuit ? Cast.Otto : Cast.Hattie;
            CharacterController model = AddPerson(babyOrChild with { Name = "Guest" });
            Draggable toy = Dress(model, garment);
            Assert.Equal([garment.Name], ClothesOf(model));
            Assert.Contains(PicturesShownBy(model), picture => picture.StartsWith("clothes/") && picture.Contains("/torso"));

            PressInRing(model, FindRingButtonFor(toy.GetRequiredComponent<Outfit>()));
            WaitSeconds(1);
            Assert.Empty(ClothesOf(model));
            Assert.NotNull(Reach.FindTouchableSpot(toy));
            Object.DestroyNow(toy.GameObject);
            Object.DestroyNow(model.GameObject);
        }
    }

    [Theory, InlineData(false), InlineData(true)]
    public void What_is_thrown_away_while_its_first_wearer_is_gone_comes_back_at_the_door(bool restartsMeanwhile)
    {
        Draggable glasses = Part<Draggable>("Granny/glasses-round");
        Carry(glasses, FREE_FLOOR_X, 740);
        Object.DestroyNow(Person("Granny").GameObject);

        glasses.DestroyMe();
        if (restartsMeanwhile) Restart();
        Assert.False(IsShown("glasses-round"));
        WaitSeconds(Toy("glasses-round").respawnInterval + 1);

        Assert.True(IsShown("Lost property/glasses-round"));
        Carry(Toy("glasses-round"), Person("Zuri").socketData.face!);
        Assert.Equal(1, Person("Zuri").socketData.face!.Count);
    }

    [Fact]
    public void What_is_thrown_away_near_its_first_wearer_comes_back_on_them()
    {
        Draggable glasses = Part<Draggable>("Granny/glasses-round");
        Carry(glasses, FREE_FLOOR_X, 740);

        glasses.DestroyMe();
        WaitSeconds(glasses.respawnInterval + 1);

        Assert.True(Person("Granny").socketData.face!.IsHoldingMe(glasses.GameObject));
    }

    [Fact]
    public void A_shirt_that_grows_back_does_not_take_off_what_its_first_wearer_has_on_by_now()
    {
        Draggable tee = Part<Draggable>("Zuri/tee");
        Dress(Person("Zuri"), Clothes.Pullover);

        tee.DestroyMe();
        WaitSeconds(tee.respawnInterval + 1);

        Assert.Equal(["jeans", "pullover"], ClothesOf(Person("Zuri")));
        Assert.True(tee.GameObject.IsActiveInHierarchy);
    }

    /// <summary>Returns the name of the button, in the ring around a person, that takes a garment off.</summary>
    private static string FindRingButtonFor(Outfit worn)
    {
        if (worn is BabyOutfit) return "Baby suit";
        if (worn.isJacket) return "Jacket";
        return worn.isShirt ? "Shirt" : "Pants";
    }
}
