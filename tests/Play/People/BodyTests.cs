using Content;
using Framework.Extensions;

namespace Play;

/// <summary>
/// Tests the parts of people's bodies: hair, face and skin, arms and legs, and the ring of buttons that opens around a person.
/// </summary>
public class BodyTests : PeopleTest
{
    [Fact]
    public void Hair_that_lacks_layers_still_lies_flat_under_a_hat()
    {
        CharacterHair hair = Person("Dad").FindOwn<CharacterHair>()!;
        hair.back = null;
        hair.shine = null;
        hair.facialHair = null;
        hair.facialShine = null;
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

    /// <param name="x">Where Poppy stands, in pixels from the left.</param>
    /// <param name="isAtTheEnd">Whether the room ends beside her. If not, the view slides until there is space for the ring.</param>
    [Theory]
    [InlineData(40, true)]
    [InlineData(3700, true)]
    [InlineData(2700, false)]
    public void The_ring_of_somebody_at_the_edge_stays_in_view(float x, bool isAtTheEnd)
    {
        CharacterController poppy = AddPerson(Cast.Poppy, x);
        WaitSeconds(0.5f);
        ContextMenu ring = poppy.FindOwn<ContextMenu>()!;
        Draggable body = poppy.GetRequiredComponent<Draggable>();
        Vector2 spot = Reach.FindTouchableSpot(body)!.Value;
        float viewWithSpotAtRightEdge = spot.X + 0.4f - ComponentExtensions.CalculateMainCameraBounds().Size.X / 2;
        LookAt(isAtTheEnd ? spot.X : viewWithSpotAtRightEdge);
        FingerDown(spot).Up();
        WaitSeconds(1.3f);
        if (!isAtTheEnd) Assert.Equal(body.Transform.X, ring.Transform.X, 0.01f); // the ring is still around her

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

        // While Zuri is carried to the right, her limbs trail behind, to the left.
        for (int step = 1; step <= 6; step++) finger.MoveTo(start + new Vector2(0.4f * step, 0));
        Assert.InRange(TiltOf(zuri.ArmRight), -65, -40);
        Assert.InRange(TiltOf(zuri.LegLeft), -21, -10);

        finger.Rest(45);
        Assert.Equal(-8, TiltOf(zuri.ArmRight), tolerance: 0.2f); // arms hang a little away from the body
        Assert.Equal(0, TiltOf(zuri.LegLeft), tolerance: 0.2f);
    }

    [Theory, InlineData(Side.Left), InlineData(Side.Right)]
    public void An_empty_hand_reaches_out_for_a_toy_and_then_holds_it(Side side)
    {
        CharacterController finn = AddPerson(Cast.Finn with { Name = "Guest" });
        (Socket hand, SpriteRenderer arm) = side == Side.Left
            ? (finn.socketData.handLeft!, finn.ArmLeft!)
            : (finn.socketData.handRight!, finn.ArmRight!);

        int outwards = (int)side; // 1 is to the right of the screen, where the left hand is
        Finger finger = Hold(Toy("soccer-ball"), hand.Transform.PositionXY + new Vector2(0.75f * outwards, 0)).Rest(10);
        Assert.InRange(TiltOf(arm) * outwards, 25, 65);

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
        Assert.True(zuri.handLeftFull);
        Assert.True(pia.IsChildOf(zuri));
        Assert.True(pia.FindOwn<Limbs>()!.Frozen); // her limbs don't trail behind
        Assert.Contains("characters/baby/leg-sitting", PicturesShownBy(pia));
        Assert.Equal(zuri.socketData.handLeft!.Transform.X, pia.Transform.X, 0.25f); // she sits on the arm, and not beside it

        // Only Zuri's hair lies flat under the helmet that she puts on.
        Carry(AddToy(Clothes.Helmet.Make), zuri.socketData.hat!.Transform.PositionXY - new Vector2(0.7f, 0));
        Assert.Contains("hair/afro-safe", PicturesShownBy(zuri));
        Assert.Contains("hair/fountain-front", PicturesShownBy(pia));

        PutOnFloor(pia);
        Assert.False(zuri.handLeftFull);
        Assert.False(pia.FindOwn<Limbs>()!.Frozen);
        Assert.Contains("characters/baby/leg", PicturesShownBy(pia));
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

        const float GRAY = 0.5f;
        const float LIGHTER_GRAY = 0.66f;
        const float DARKER_GRAY = 0.275f;
        hair.SetColor(Color.Gray, 1);
        Assert.Equal(GRAY, hair.front!.GetUnlitColor().R, tolerance: 1e-3f);
        Assert.Equal(LIGHTER_GRAY, hair.shine!.GetUnlitColor().G, tolerance: 1e-3f);
        Assert.Equal(GRAY, hair.otherRenderers.Single().renderer!.GetUnlitColor().B, tolerance: 1e-3f);
        Assert.Equal(DARKER_GRAY, CharacterHair.Shade(Color.Gray, CharacterHair.ColorMode.Dark).B, tolerance: 1e-3f);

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

        // All pictures of Granny but her eyes, which may be blinking.
        static List<string> Portrait() => [.. PicturesShownBy(Person("Granny")).Where(picture => !picture.Contains("eyes-")).Order()];
    }
}
