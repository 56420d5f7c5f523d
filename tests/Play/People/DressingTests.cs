using Content;
using Content.Animals;
using Content.Water;
using Framework.Extensions;

namespace Play;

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
        Assert.Contains(All<Outfit>(),
            tee => tee is { Name: "tee", character: null } && PicturesShownBy(tee).Contains("clothes/tee/hanger"));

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

        Assert.True(OrderOf("clothes/safety-vest/arm") > OrderOf("clothes/tee/arm"));

        int OrderOf(string picture) => zuri.GetComponentsBelow<SpriteRenderer>()
            .First(part => part.IsEnabled && part.Sprite != null && Resources.PathOf(part.Sprite) == $"Pictures/{picture}").SortingOrder;
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Whoever_is_given_a_shoe_puts_on_the_other_as_well_unless_somebody_has_it(bool liesAbout)
    {
        CharacterController max = AddPerson(Cast.Max);
        Draggable other = AddToy(Clothes.RainBoots.Left.Make, FREE_FLOOR_X - 320);
        if (!liesAbout) Carry(other, AddPerson(Cast.Poppy, FREE_FLOOR_X + 200).socketData.shoeLeft!);
        Carry(AddToy(Clothes.RainBoots.Right.Make), max.socketData.shoeRight!);
        WaitSeconds(1);
        Assert.Equal(liesAbout, max.socketData.shoeLeft!.HasElement(other.GetComponent<SocketHandlerBase>()!));
    }

    [Fact]
    public void What_is_taken_off_lands_beside_its_wearer()
    {
        CharacterController poppy = AddPerson(Cast.Poppy);
        Draggable old = Dress(poppy, Clothes.Dress);
        Dress(poppy, Clothes.Pullover);

        Assert.InRange(MathF.Abs(old.Transform.X - poppy.Transform.X), 1, 3);
        Assert.NotNull(old.GetComponentAbove<PlacementCollider>());
    }

    [Fact]
    public void What_a_sitter_takes_off_falls_to_the_floor_and_not_before_a_neighbours_face()
    {
        Draggable pullover = Part<Draggable>("Granny/pullover");
        Dress(Person("Granny"), Clothes.Tee);
        Assert.Equal(LayerTable.FLOOR, pullover.GetComponentAbove<PlacementCollider>()!.GameObject.Layer);
    }

    [Theory]
    [InlineData("Harbour", "On the Pier/Shelf", 1996)]
    [InlineData("PirateBay", "On deck/Shelf", 1300)]
    public void What_somebody_on_a_deck_takes_off_does_not_fall_through_it(string place, string ground, float x)
    {
        Enter(place);
        RemoveEverybody();
        PlacementCollider deck = Part<PlacementCollider>(ground);
        CharacterController hugo = AddPerson(Cast.Hugo, 300);
        Carry(hugo.GetRequiredComponent<Draggable>(), new Vector2(Here.Place.Point(x, 0).X, deck.EventCollider!.Bounds.Max.Y + 2));
        Assert.True(deck.IsHoldingMe(hugo.GameObject));

        Assert.True(deck.IsHoldingMe(TakeOffGlasses(hugo).GameObject));
    }

    [Fact]
    public void What_somebody_takes_off_on_the_edge_of_a_pier_stays_on_it()
    {
        Enter(Harbour.Definition);
        Assert.True(Part<PlacementCollider>("On the Pier/Shelf").IsHoldingMe(TakeOffGlasses(Person("Thaddeus")).GameObject));
    }

    [Fact]
    public void What_makes_room_for_its_like_lands_beside_its_wearer_also_off_a_foot_and_a_baby()
    {
        (CastMember Who, Wearable Old, Wearable New, Func<CharacterController, Socket?> Place)[] changes =
        [
            (Cast.Jin, Clothes.Cap, Clothes.Crown, who => who.socketData.hat),
            (Cast.Jin, Clothes.RainBoots, Clothes.Sneakers, who => who.socketData.shoeRight),
            (Cast.Bo, Clothes.Scarf, Clothes.Medal, who => who.socketData.neck),
        ];
        Assert.All(changes, change =>
        {
            CharacterController wearer = AddPerson(change.Who with { Wears = [change.Old], Name = "Guest" });
            Socket place = change.Place(wearer)!;
            Draggable old = place.Elements.Single().GetRequiredComponent<Draggable>();
            place.HoldMe(AddToy(change.New.Make).GameObject);
            WaitSeconds(1);

            Assert.InRange(MathF.Abs(old.Transform.X - wearer.Transform.X), 0.8f, 4);
            Assert.NotNull(old.GetComponentAbove<PlacementCollider>());
            Object.DestroyNow(wearer.GameObject);
        });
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

    [Fact]
    public void Socks_are_seen_over_the_feet_of_a_babys_suit()
    {
        Draggable sock = AddToy(Clothes.Socks.Left.Make);
        Carry(sock, Person("Pia").socketData.shoeLeft!);
        SpriteRenderer foot = Person("Pia").GetComponentsBelow<SpriteRenderer>().First(part =>
            part.Sprite != null && Resources.PathOf(part.Sprite) == "Pictures/clothes/striped-suit/leg");
        Assert.True(sock.Transform.GetChild(0).GetRequiredComponent<SortingGroup>().SortingOrder > foot.SortingOrder);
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

    [Theory, InlineData(false), InlineData(true)]
    public void A_shirt_under_a_preview_comes_off_with_it(bool isLoaded)
    {
        Dress(Person("Zuri"), Clothes.Pullover.AsPreview());
        if (isLoaded) LeaveAndComeBack();
        WaitSeconds(1);

        PressInRing(Person("Zuri"), "Shirt");
        WaitSeconds(1);

        Assert.Equal(["jeans"], ClothesOf(Person("Zuri")));
        Assert.Contains(All<Outfit>(), tee => tee is { Name: "tee", character: null }
            && tee.GetComponentAbove<PlacementCollider>() is not null && PicturesShownBy(tee).Contains("clothes/tee/hanger"));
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
    public void Hair_stays_flat_under_a_hat_while_another_is_held_over_it_and_taken_away()
    {
        Socket head = Person("Zuri").socketData.hat!;
        Carry(AddToy(Clothes.Helmet.Make), head);

        Finger finger = Hold(AddToy(Clothes.Cap.Make), head.Transform.PositionXY);
        Assert.Contains("hair/afro-safe", PicturesShownBy(Person("Zuri")));
        finger.MoveTo(head.Transform.PositionXY + new Vector2(3, 1), frames: 10).Rest();

        Assert.Contains("hair/afro-safe", PicturesShownBy(Person("Zuri")));
    }

    [Fact]
    public void What_a_sleeper_or_a_full_hand_is_given_to_wear_is_not_askew_once_they_are_up_and_it_is_empty()
    {
        CharacterController guest = AddPerson(Cast.Kofi with { Name = "Guest" });
        Draggable glasses = AddToy(Clothes.RoundGlasses.Make, 2900);
        Draggable glove = AddToy(Clothes.Glove.Make, 3100);
        Draggable drum = AddToy(() => Content.Toy.FromPicture(Icons.Drum, Stuff.Wood, 40));
        Carry(guest, AddSocket(SocketTagValues.AREA_CHARACTER_SLEEPING));
        Carry(glasses, guest.socketData.face!);
        PutOnFloor(guest);
        Carry(drum, guest.socketData.handLeft!);
        Carry(glove, guest.socketData.gloveLeft!);
        Carry(drum, 2700, 740);

        Assert.Equal(0, TiltOf(glasses), tolerance: 1f);
        List<Gloves> gloves = guest.GetComponentsBelow<Gloves>();
        Assert.Equal(2, gloves.Count);
        Assert.All(gloves, worn => Assert.Equal(0, Maths.DeltaAngle(0, worn.Transform.LocalAngle), tolerance: 1f));
    }

    [Fact]
    public void A_scarf_is_hardly_wider_than_its_wearer_be_it_a_man_or_a_baby()
    {
        BodyKind[] kinds = [BodyKind.Man, BodyKind.Woman, BodyKind.TeenGirl, BodyKind.Girl, BodyKind.Boy, BodyKind.BabyBoy];
        Assert.All(kinds, kind =>
        {
            CharacterController guest = AddPerson(Cast.Kofi with { Name = "Guest", Kind = kind, Wears = [Clothes.Scarf] });
            float scarf = Part<Draggable>("Guest/scarf").GetComponentBelow<SpriteRenderer>()!.Bounds.Size.X;
            Assert.InRange(scarf / Part<SpriteRenderer>("Guest/Torso").Bounds.Size.X, 1, 1.3f);
            Object.DestroyNow(guest.GameObject);
        });
    }

    [Theory, InlineData("Dad"), InlineData("Pia")]
    public void A_ring_buoy_is_put_on_by_whoever_gets_it_round_the_hips(string name)
    {
        Draggable buoy = AddToy(() => SwimRings.Buoy.New());
        Carry(buoy, Person(name).Transform.PositionXY + buoy.Transform.PositionXY - buoy.draggableCollider.Bounds.Center.XY());
        Assert.True(Person(name).socketData.neck!.IsHoldingMe(buoy.GameObject));
    }

    [Fact]
    public void Every_accessory_is_put_on_with_a_finger_and_can_be_pulled_off_again()
    {
        ManagerRunner.Find<DailyGiftManager>()!.enableDailyGifts = false; // it takes longer than the time until its popup
        CharacterController model = AddPerson(Cast.Kofi with { Name = "Guest" });
        foreach (Accessory piece in Clothes.All.SelectMany(each => each.Pieces).OfType<Accessory>())
        {
            Draggable toy = AddToy(piece.Make);
            Socket place = model.socketData.GetAllSockets().Single(socket => socket!.HasTag(piece.Place()))!;
            Carry(toy, place);
            if (piece == Clothes.Glove && model.socketData.gloveLeft!.IsHoldingMe(toy.GameObject))
                place = model.socketData.gloveLeft; // it fits either hand
            Assert.True(place.IsHoldingMe(toy.GameObject), piece.Name);
            CharacterHair hair = model.FindOwn<CharacterHair>()!;
            Assert.True((piece.IsHat && !piece.SitsOnHair) == (hair.front!.Sprite == hair.safeSprite), piece.Name);

            Hold(toy, model.Transform.PositionXY + new Vector2(-3, 3)).Up();
            Assert.Equal(0, place.Count);
            Object.DestroyNow(toy.GameObject);
        }
    }

    [Fact]
    public void A_finger_takes_off_what_it_touches_and_beside_it_lifts_the_wearer()
    {
        CharacterController guest = AddPerson(Cast.Kofi with { Name = "Guest" });
        AddToy(() => Pets.NewPet(Species.Dog, Pictures.Farm.BowTie), 3000);
        CharacterBase.SocketData places = guest.socketData;
        (Socket Place, Accessory? Worn, Vector2 On, Vector2 Beside)[] cases = // in pixels from where it is worn
        [
            (places.hat!, Clothes.Headphones, new(-84, 40), new(0, -20)),
            (places.face!, Clothes.RoundGlasses, new(27, 0), new(0, 26)),
            (places.neck!, Clothes.Scarf, new(18, 40), new(-24, 44)),
            (Part<Socket>("Dog/Collar place"), null, new(16, 20), default),
        ];
        foreach ((Socket place, Accessory? worn, _, _) in cases.Where(thing => thing.Worn is not null)) Carry(AddToy(worn!.Make), place);

        Assert.All(cases, thing =>
        {
            Assert.Same(thing.Place.Elements.Single()!.GetComponent<Draggable>(), TouchedAt(thing.On));
            Assert.Same(thing.Place.GetComponentAbove<Draggable>(), TouchedAt(thing.Beside));

            IInput? TouchedAt(Vector2 pixel) => ManagerRunner.Find<InputManager>()!
                .GetObjectAtPosition(thing.Place.Transform.ToWorld(Board.Offset(pixel.X, pixel.Y)));
        });
    }

    [Theory, InlineData("Guest"), InlineData("Pia")]
    public void A_pull_at_the_face_mostly_lifts_who_wears_glasses_and_one_about_the_middle_of_a_lens_takes_them_off(string name)
    {
        AddPerson(Cast.Kofi with { Name = "Guest" });
        Socket face = Person(name).socketData.face!;
        IEnumerable<Accessory> glasses = Clothes.All.OfType<Accessory>().Where(piece => piece.Place() == SocketTagValues.CHARACTER_FACE);
        Assert.All(glasses, piece =>
        {
            Draggable worn = AddToy(piece.Make);
            Carry(worn, face);
            Assert.InRange(PressesAround(0, 12), 0, 5);
            Assert.InRange(PressesAround(27, 0), 9, 12);
            Object.DestroyNow(worn.GameObject);

            int PressesAround(float x, float y) => Enumerable.Range(0, 12).Count(hour => ReferenceEquals(worn,
                ManagerRunner.Find<InputManager>()!.GetObjectAtPosition(
                    face.Transform.ToWorld(Board.Offset(x, y) + 0.12f * Vectors.Direction(hour * MathF.Tau / 12)))));
        });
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
            Piece stand = Piece.Wrap(Part<Transform>("LivingRoom").GameObject).AddGroup("Stand").DrawnAsIfAtY(700);
            stand.Transform.PositionXY = Board.Point(FREE_FLOOR_X, 700);
            return stand.AsMannequin(BodyKind.Woman);
        });
        dummy.acceptOutfitPants = false;

        Dress(dummy, Clothes.Dress);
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

    // In exchange for others.
    private Draggable TakeOffGlasses(CharacterController person)
    {
        Draggable old = AddToy(Clothes.Sunglasses.Make, 300);
        person.socketData.face!.HoldMe(old.GameObject);
        person.socketData.face!.HoldMe(AddToy(Clothes.Sunglasses.Make, 300).GameObject);
        WaitSeconds(2);
        return old;
    }
}
