using Content;
using Content.Beauty;
using Content.Household;
using Content.Toys;
using Framework.Custom;

namespace Play;

/// <summary>Tests of a machine that paints the picture on its screen, a sticker, onto the face of whoever sits in its chair.</summary>
public class FacePainterTests() : PropTest(FurnishRoom)
{
    private const float HALFWAY_SECONDS = 0.4f; // after which the machine is still at work
    private const float PAINTING_SECONDS = 1.5f; // after which it has finished

    private static FaceStickerMachine Machine => Part<FaceStickerMachine>("Face painter");

    private static Socket Chair => Part<Socket>("Face painter/Chair/Seat");

    /// <summary>All pictures on faces. They are worn like masks, which are things that can be carried.</summary>
    private static List<Draggable> Stickers =>
        All<Draggable>().FindAll(thing => thing.keyTag == Machine.faceMaskPrefab.GetComponent<Draggable>()!.keyTag);

    private static bool IsAtWork => IsShown("Face painter/Stars/sticker-machine-working-1");

    private static void FurnishRoom(Stage room)
    {
        room.AddFacePainter(400, 606);
        room.AddPerson(Cast.Grandpa with { Wears = [Clothes.RoundGlasses] }, 860, 700);
        room.AddPerson(Cast.Hattie with { Wears = [] }, 1060, 700);
        room.AddPerson(Cast.Pia, 1250, 740);
        room.AddToy(Sponges.Soap, 120, 740);
        room.AddToy(CuddlyToys.TeddyBear, 1180, 740);
    }

    [Theory]
    [InlineData("Grandpa", true)]
    [InlineData("Hattie", false)]
    [InlineData("Pia", false)]
    public void It_paints_what_its_screen_shows_and_wipes_off_only_its_own_pictures(string name, bool isGrownUp)
    {
        Carry(Person(name).GetRequiredComponent<Draggable>(), Chair);
        Tap("arrow-left"); // from the first sticker to the last
        FaceSticker last = Machine.stickers[^1];
        Assert.Equal(last.sprite, Machine.frontScreenRenderer.Sprite);

        // Each new picture takes the place of the one before, so there is always one.
        for (int times = 1; times <= 3; times++)
        {
            Tap("sticker-start");
            Machine.startStickerMachine.SimulateTap(); // does nothing, as the machine is at work
            WaitSeconds(PAINTING_SECONDS);
            SpriteRenderer picture = Assert.Single(Stickers).GetComponentBelow<SpriteRenderer>()!;
            Assert.Equal(last.sprite, picture.Sprite);
            Assert.Equal(isGrownUp ? last.adultOffset : last.childOffset, picture.Transform.LocalXY);
            Assert.Contains(Stickers[0].GetComponent<SocketHandlerBase>(), Person(name).socketData.face!.Elements);
        }
        if (name == "Grandpa") Assert.True(Toy("glasses-round").Transform.Y < Person(name).Transform.Y); // his glasses have fallen off
    }

    [Fact]
    public void Soap_washes_its_pictures_off()
    {
        Carry(Person("Hattie").GetRequiredComponent<Draggable>(), Chair);
        Tap("sticker-start");
        WaitSeconds(PAINTING_SECONDS);

        Hold(Toy("soap"), Person("Hattie").socketData.mouth!.Transform.PositionXY);
        WaitSeconds(1);

        Assert.Empty(Stickers);
    }

    [Fact]
    public void It_stays_off_for_a_doll_also_after_a_load()
    {
        Carry(Toy("teddy-bear"), Chair);
        AssertIsOffWithSitter();
        LeaveAndComeBack();
        AssertIsOffWithSitter();

        static void AssertIsOffWithSitter()
        {
            Assert.Equal(1, Chair.Count);
            Assert.False(Machine.startStickerMachine.IsEnabled);
        }
    }

    [Fact]
    public void Who_gets_up_in_the_middle_is_not_painted_nor_is_the_next_and_who_leaves_the_room_finds_it_done()
    {
        // Hattie gets up, and Pia sits down. Neither of them is painted.
        Carry(Person("Hattie").GetRequiredComponent<Draggable>(), Chair);
        Machine.startStickerMachine.SimulateTap();
        WaitSeconds(HALFWAY_SECONDS);
        Hold(Person("Hattie").GetRequiredComponent<Draggable>(), Here.Place.Point(860, 400)).Up();
        Carry(Person("Pia").GetRequiredComponent<Draggable>(), Chair);
        WaitSeconds(PAINTING_SECONDS);
        Assert.Empty(Stickers);
        Assert.False(IsAtWork);

        // The child leaves while Pia is painted. Afterwards the first picture of the machine, which has no offset, is on her face.
        Machine.startStickerMachine.SimulateTap();
        WaitSeconds(HALFWAY_SECONDS);
        LeaveAndComeBack();
        Assert.Same(Person("Pia").socketData.face, Assert.Single(Stickers).GetComponent<DraggableSocketHandler>()!.CurrentSocket);
        Assert.Equal(Vector2.Zero, Stickers[0].Transform.LocalXY);
        Assert.False(IsAtWork);

        // The machine works again.
        Tap("sticker-start");
        WaitSeconds(PAINTING_SECONDS);
        Assert.Single(Stickers);
    }
}
