using Content;
using Framework.Extensions;

namespace Play;

public class BodyTests : PeopleTest
{
    [Fact]
    public void A_person_stands_up_from_a_seat_and_sits_down_again_with_trousers_to_match()
    {
        CharacterController dad = Person("Dad");
        Socket seat = Part<Socket>("Armchair/Seat");

        PutOnFloor(dad);
        Assert.Equal(CharacterState.Standing, dad.state);
        Assert.Equal(["characters/man/leg", "clothes/jeans/leg"], PicturesShownBy(dad.LegLeft!)[..2]);

        Carry(dad, seat);
        Assert.Equal(["characters/man/leg-sitting", "clothes/jeans/leg-sitting"], PicturesShownBy(dad.LegLeft!)[..2]);
        AssertNear(seat.Transform.PositionXY, dad.Transform.PositionXY, within: 0.01f);
    }

    [Fact]
    public void Whoever_hangs_by_the_head_sits_down_under_the_finger_and_beside_somebody_on_a_taken_seat()
    {
        CharacterController dad = Person("Dad");
        CharacterController granny = Person("Granny");
        PutOnFloor(dad);
        PutOnFloor(Person("Ollie"));
        Socket armchair = Part<Socket>("Armchair/Seat");
        Socket sofa = granny.GetComponentAbove<Socket>()!;

        CarryByTheHead(dad, armchair.Transform.PositionXY);
        Assert.True(dad.IsChildOf(armchair));

        Carry(dad, sofa);
        Assert.Equal([CharacterState.Sitting, CharacterState.Sitting], [dad.state, granny.state]);
        Assert.True(dad.IsChildOf(Part<Transform>("Sofa")) && granny.IsChildOf(sofa));

        Carry(Person("Ollie"), sofa);
        Carry(Person("Zuri"), sofa);
        Assert.Equal([CharacterState.Sitting, CharacterState.Standing], [Person("Ollie").state, Person("Zuri").state]);
        Assert.All([dad, granny, Person("Ollie")], sitter => // she hides nobody's face
            Assert.True(MathF.Abs(sitter.Transform.X - Person("Zuri").Transform.X) > 1));
    }

    [Theory]
    [InlineData("Bathroom", "Bath/Seat")]
    [InlineData("Bedroom", "Bed/Bed")]
    [InlineData("Bedroom", "Bed/Bed", 0.8f, true)] // a tall one's face is above the pillow then
    [InlineData("LivingRoom", "Armchair/Seat")]
    [InlineData("Campsite", "Sleeping bag/Bed", 1.5f)] // onto the grass behind it
    public void Whoever_is_lifted_off_their_place_and_set_down_beside_it_has_got_up(
        string room, string place, float up = -0.8f, bool isTall = false)
    {
        Enter(room);
        RemoveEverybody();
        Socket seat = Part<Socket>(place);
        CharacterController sitter = AddPerson(isTall ? Cast.Mum : Cast.Kofi, 300);
        Carry(sitter, seat);
        Assert.True(sitter.IsChildOf(seat));

        CarryByTheHead(sitter, EyesOf(sitter) + new Vector2(0, up));
        Assert.Equal(CharacterState.Standing, sitter.state);

        Carry(sitter, seat);
        Assert.True(sitter.IsChildOf(seat));
    }

    [Theory]
    [InlineData("Campsite", "Flying boat", 1.35f, -0.4f)] // behind its mast
    [InlineData("Harbour", "Bubble", 0.72f, 0f)] // between its two shells
    [InlineData("ShipGalley", "Long bench", 0.67f, 0.8f)]
    [InlineData("LivingRoom", "Armchair", 0.9f, 0.8f)]
    [InlineData("LivingRoom", "Armchair", 0.9f, 0f, false)] // with both feet on the floor before it
    public void Whoever_is_let_go_on_any_part_of_what_is_drawn_as_a_seat_sits_there(
        string room, string furniture, float aside, float up, bool sits = true)
    {
        Enter(room);
        RemoveEverybody();
        Socket seat = Part<Transform>(furniture).GetComponentsBelow<Socket>()
            .Find(place => place.HasTag(SocketTagValues.AREA_CHARACTER_SITTING))!;
        CharacterController dad = AddPerson(Cast.Dad, Board.Pixels(seat.Transform.X - Here.Place.LeftEnd) + 260);
        Carry(dad.GetRequiredComponent<Draggable>(), seat.Transform.PositionXY + new Vector2(aside, up));
        Assert.Equal(sits, dad.IsChildOf(Part<Transform>(furniture)));
    }

    [Theory]
    [InlineData("PirateBay", "Plank diver", 170, 30)]
    [InlineData("PirateBay", "Plank diver", -160, 0)] // onto the plank
    [InlineData("FairyGarden", "Primrose", 40, 30)]
    [InlineData("PuzzleIsland", "Nandi", 70, 20)]
    public void Whoever_is_moved_along_a_deck_or_a_bridge_stays_on_it(string room, string name, float x, float down)
    {
        Enter(room);
        Draggable body = Person(name).GetRequiredComponent<Draggable>();
        float ground = body.GetLowestPoint;
        Carry(body, body.Transform.PositionXY + Board.Offset(x, down));
        Assert.InRange(body.GetLowestPoint, ground - 0.4f, ground + 0.4f);
    }

    [Theory]
    [InlineData("Club", "Dancers", 1f)]
    [InlineData("Garden", "Sandpit/Seat", 0.3f)]
    [InlineData("Bedroom", "Bed/Bed", 0.4f)]
    public void Whoever_is_moved_a_little_on_their_place_is_still_on_it(string room, string place, float aside)
    {
        Enter(room);
        RemoveEverybody();
        Socket there = Part<Socket>(place);
        CharacterController kofi = AddPerson(Cast.Kofi, 300);
        kofi.Transform.PositionXY = there.Transform.PositionXY + new Vector2(0, 1);
        there.HoldMe(kofi.GameObject);
        WaitSeconds(0.8f);

        CarryByTheHead(kofi, EyesOf(kofi) + new Vector2(aside, 0));
        Assert.True(kofi.IsChildOf(there));
    }

    [Fact]
    public void A_sleeper_lets_go_snores_with_the_chin_on_the_pillow_and_wakes_dressed_even_after_a_restart()
    {
        Socket bed = AddSocket(SocketTagValues.AREA_CHARACTER_SLEEPING);
        Carry(Person("Dad"), bed);
        AssertNear(bed.Transform.PositionXY, Person("Dad").Head!.Transform.PositionXY, within: 0.02f);
        Assert.False(Toy("closed-book").IsChildOf(Person("Dad")));

        Restart();
        CharacterController dad = Person("Dad");
        WaitUntil(() => CountPlaying(Sounds.Voice.Man.Snore) == 1, maxSeconds: 120);
        Assert.Contains("faces/eyes-closed", PicturesShownBy(dad));
        Assert.DoesNotContain("characters/man/torso", PicturesShownBy(dad));

        PutOnFloor(dad);
        Assert.Equal(0, CountPlaying(Sounds.Voice.Man.Snore));
        Assert.Contains("clothes/tee/torso", PicturesShownBy(dad));
        Assert.DoesNotContain("characters/man/vest", PicturesShownBy(dad));
        PressInRing(dad, "Shirt");
        Assert.Equal(["jeans"], ClothesOf(dad));
    }

    [Theory, InlineData(CharacterState.Sleeping), InlineData(CharacterState.SittingOnToilet)]
    public void A_noise_ends_on_getting_up_although_the_state_was_entered_twice(CharacterState state)
    {
        bool sleeps = state == CharacterState.Sleeping;
        SoundAsset noise = sleeps ? Sounds.Voice.Boy.Snore : Sounds.Body.Toot;
        CharacterController ollie = Person("Ollie");
        Carry(ollie, AddSocket(
            sleeps ? SocketTagValues.AREA_CHARACTER_SLEEPING : SocketTagValues.AREA_CHARACTER_SITTING_ON_TOILET));
        ollie.ChangeBodyState(state);
        WaitUntil(() => CountPlaying(noise) > 0, maxSeconds: 120);

        PutOnFloor(ollie);

        AssertStaysSilent(noise, seconds: 40);
    }

    [Fact]
    public void Hair_that_lacks_layers_still_lies_flat_under_a_hat()
    {
        CharacterHair hair = Person("Dad").FindOwn<CharacterHair>()!;
        hair.back = hair.shine = hair.facialHair = hair.facialShine = null;
        hair.safeSprite = Icons.Cat;

        hair.SetSafeHairAndFacial(true);

        Assert.Equal(hair.safeSprite, hair.front!.Sprite);
    }

    [Fact]
    public void The_ring_changes_face_and_voice_and_only_a_crying_face_has_tears()
    {
        CharacterController zuri = Person("Zuri");

        PressInRing(zuri, "Cry");
        Assert.Equal(1, CountPlaying(Sounds.Voice.TeenGirl.Cry));
        Assert.Contains("faces/tears", PicturesShownBy(zuri));
        WaitSeconds(1);

        PressInRing(zuri, "Laugh");
        Restart();
        Assert.Contains("faces/eyes-lashes-laughing", PicturesShownBy(Person("Zuri")));
        Assert.DoesNotContain("faces/tears", PicturesShownBy(Person("Zuri")));
    }

    [Theory]
    [InlineData(40, true)]
    [InlineData(3700, true)]
    [InlineData(2700, false)] // there is more room beyond the edge of the view, which slides there
    public void The_ring_of_somebody_at_the_edge_stays_in_view(float x, bool isAtTheEnd)
    {
        CharacterController poppy = AddPerson(Cast.Poppy, x);
        WaitSeconds(0.5f);
        ContextMenu ring = poppy.FindOwn<ContextMenu>()!;
        Draggable body = poppy.GetRequiredComponent<Draggable>();
        Vector2 spot = Reach.FindTouchableSpot(body)!.Value;
        LookAt(isAtTheEnd ? spot.X : spot.X + 0.4f - ComponentExtensions.CalculateMainCameraBounds().Size.X / 2);
        FingerDown(spot).Up();
        WaitSeconds(1.3f);
        if (!isAtTheEnd) Assert.Equal(body.Transform.X, ring.Transform.X, 0.01f);

        Rect view = ComponentExtensions.CalculateMainCameraBounds();
        List<ContextMenuClickable> buttons = ring.GetComponentsBelow<ContextMenuClickable>();
        Assert.NotEmpty(buttons);
        Assert.All(buttons, button =>
            Assert.True(view.Contains(button.GetBounds().Min.XY()) && view.Contains(button.GetBounds().Max.XY()), button.Name));
    }

    [Fact]
    public void A_tap_on_glasses_opens_the_ring_while_they_are_worn()
    {
        LeaveAndComeBack();
        WaitSeconds(0.5f);
        ContextMenu ring = Person("Granny").FindOwn<ContextMenu>()!;
        Draggable glasses = Toy("Granny/glasses-round");

        Tap(glasses);
        WaitSeconds(0.7f);
        Assert.True(ring.isOpen);

        Carry(glasses, FREE_FLOOR_X, 700);
        Tap(glasses);
        WaitSeconds(0.7f);
        Assert.False(ring.isOpen);
    }

    [Fact]
    public void Eyes_blink()
    {
        CharacterFace.VisualData face = Person("Dad").FindOwn<CharacterFace>()!.visualData;

        WaitUntil(() => face.eyes!.Sprite == face.eyesClose, maxSeconds: 6.1f);
        WaitUntil(() => face.eyes!.Sprite == face.eyesOpen, maxSeconds: 0.4f);
    }

    [Fact]
    public void Who_laughs_on_a_seat_laughs_on_when_lifted_from_it()
    {
        CharacterFace.VisualData face = Person("Ollie").FindOwn<CharacterFace>()!.visualData;
        Assert.Equal(face.eyesLaugh, face.eyes!.Sprite);

        PutOnFloor(Person("Ollie"));

        Assert.Equal(face.eyesLaugh, face.eyes.Sprite);
    }

    [Fact]
    public void Limbs_trail_behind_a_carried_person_and_settle()
    {
        CharacterController zuri = Person("Zuri");
        Vector2 start = Board.Point(2300, 400);
        Finger finger = Hold(Toy("Zuri"), start);

        for (int step = 1; step <= 6; step++) finger.MoveTo(start + new Vector2(0.4f * step, 0));
        Assert.InRange(TiltOf(zuri.ArmRight), -65, -40);
        Assert.InRange(TiltOf(zuri.LegLeft), -21, -10);

        finger.Rest(45);
        Assert.Equal(-8, TiltOf(zuri.ArmRight), tolerance: 0.2f);
        Assert.Equal(0, TiltOf(zuri.LegLeft), tolerance: 0.2f);
    }

    [Theory, InlineData(Side.Left), InlineData(Side.Right)]
    public void An_empty_hand_reaches_out_for_a_toy_and_then_holds_it(Side side)
    {
        CharacterController finn = AddPerson(Cast.Finn with { Name = "Guest" });
        (Socket hand, SpriteRenderer arm) = side == Side.Left
            ? (finn.socketData.handLeft!, finn.ArmLeft!)
            : (finn.socketData.handRight!, finn.ArmRight!);

        Finger finger = Hold(Toy("soccer-ball"), hand.Transform.PositionXY + new Vector2(0.75f * (int)side, 0)).Rest(10);
        Assert.InRange(TiltOf(arm) * (int)side, 25, 65);

        finger.Up();
        WaitSeconds(1);
        Assert.True(hand.IsHoldingMe(Toy("soccer-ball").GameObject));
        Assert.Contains("characters/teen-boy/arm-holding", PicturesShownBy(arm));
        Assert.Contains("characters/teen-boy/thumb", PicturesShownBy(arm));
        Assert.Equal(0, TiltOf(Toy("soccer-ball")), tolerance: 1);
    }

    [Fact]
    public void A_grown_up_holds_a_baby_and_keeps_a_face_and_hair_of_their_own()
    {
        Carry(Person("Pia"), Person("Zuri").socketData.handLeft!);
        Restart();
        CharacterController zuri = Person("Zuri");
        CharacterController pia = Person("Pia");
        Assert.True(zuri.handLeftFull && pia.IsChildOf(zuri) && pia.FindOwn<Limbs>()!.Frozen);
        Assert.Contains("characters/baby/leg-sitting", PicturesShownBy(pia));
        Assert.Equal(zuri.socketData.handLeft!.Transform.X, pia.Transform.X, 0.25f); // it sits on the arm, and not beside it

        Carry(AddToy(Clothes.Helmet.Make), zuri.socketData.hat!.Transform.PositionXY - new Vector2(0.7f, 0));
        Assert.Contains("hair/afro-safe", PicturesShownBy(zuri));
        Assert.Contains("hair/fountain-front", PicturesShownBy(pia));

        PutOnFloor(pia);
        Assert.False(zuri.handLeftFull || pia.FindOwn<Limbs>()!.Frozen);
        Assert.Contains("characters/baby/leg", PicturesShownBy(pia));
    }

    [Fact]
    public void A_sleeper_shuts_a_laughing_mouth_and_laughs_again_on_waking()
    {
        CharacterController guest = AddPerson(Cast.Tilly with { Name = "Guest" });

        Carry(guest, AddSocket(SocketTagValues.AREA_CHARACTER_SLEEPING));
        Assert.Equal(["faces/mouth-outer-normal"], Mouth());

        PutOnFloor(guest);
        Assert.Equal(["faces/mouth-inner-laugh", "faces/mouth-outer-laugh"], Mouth());

        string[] Mouth() => [.. PicturesShownBy(guest).Where(picture => picture.Contains("mouth")).Order()];
    }

    [Fact]
    public void Lipstick_stays_on_in_bed()
    {
        CharacterController guest = AddPerson(Cast.Tilly with { Name = "Guest" });
        guest.FindOwn<CharacterFace>()!.SetMouthColor(Color.Blue);

        Carry(guest, AddSocket(SocketTagValues.AREA_CHARACTER_SLEEPING));

        Assert.Equal(Color.Blue, Assert.Single(guest.GetComponentsBelow<SpriteRenderer>(),
            picture => picture.Sprite == Pictures.Faces.MouthOuterNormal.Value).GetUnlitColor());
    }

    [Fact]
    public void Skin_of_another_colour_has_thumbs_to_match()
    {
        CharacterController guest = AddPerson(Cast.Tilly with { Name = "Guest" });

        guest.SetSkinColor(Color.Green, save: false);

        Assert.Equal([Color.Green, Color.Green], guest.GetComponentsBelow<SpriteRenderer>(includeInactive: true)
            .Where(picture => picture.Name == "Thumb").Select(thumb => thumb.GetUnlitColor()));
    }

    [Fact]
    public void A_baby_holds_no_baby()
    {
        CharacterController other = AddPerson(Cast.Bo with { Name = "Guest" });

        Carry(other, Person("Pia").socketData.handLeft!);

        Assert.False(other.IsInSocket);
    }

    [Fact]
    public void Dyed_hair_has_three_shades_and_can_be_washed_out()
    {
        CharacterHair hair = AddPerson(Cast.Mum with { Name = "Guest" }).FindOwn<CharacterHair>()!;

        hair.SetColor(Color.Gray, 1);
        Assert.Equal(0.5f, hair.front!.GetUnlitColor().R, tolerance: 1e-3f);
        Assert.Equal(0.66f, hair.shine!.GetUnlitColor().G, tolerance: 1e-3f);
        Assert.Equal(0.5f, hair.otherRenderers.Single().renderer!.GetUnlitColor().B, tolerance: 1e-3f);
        Assert.Equal(0.275f, CharacterHair.Shade(Color.Gray, CharacterHair.ColorMode.Dark).B, tolerance: 1e-3f);

        hair.ResetColor();
        Assert.Equal(Cast.Mum.HairColor, hair.front!.GetUnlitColor());
    }

    [Fact]
    public void A_dressed_person_with_a_full_hand_goes_through_a_door_and_is_the_same_after_a_restart()
    {
        Carry(Toy("Granny"), 2300, 620);
        Dress(Person("Granny"), Clothes.Raincoat);
        List<string> looks = Portrait();

        Carry(Toy("Granny"), Kitchen.Definition);
        Assert.Equal(looks, Portrait());

        Restart();
        Assert.Equal(looks, Portrait());
        Assert.True(Person("Granny").socketData.handRight!.IsHoldingMe(Toy("knitting").GameObject));
        Enter(LivingRoom.Definition);
        Assert.DoesNotContain(All<CharacterController>(includeInactive: true), person => person.Name == "Granny");

        // But for a blink.
        static List<string> Portrait() => [.. PicturesShownBy(Person("Granny")).Where(picture => !picture.Contains("eyes-")).Order()];
    }
}
