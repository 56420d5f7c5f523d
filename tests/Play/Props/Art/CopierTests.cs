using Content;
using Content.Art;
using Framework.Custom;

namespace Play;

public class CopierTests() : PropTest(FurnishRoom)
{
    private static Socket Glass => Part<Transform>("Copier").GetComponentsBelow<Socket>()[0];

    private static Socket Tray => Part<Transform>("Copier").GetComponentsBelow<Socket>()[1];

    private static void FurnishRoom(Stage room)
    {
        room.AddCopier(683, 606).AddDrawing(Content.Pictures.Studio.DrawingCat, 0);
        room.AddToy(Icons.TeddyBear, Stuff.Plush, 300, 720, height: 70);
    }

    [Fact]
    public void Each_press_copies_the_sheet_on_the_glass_and_nothing_else()
    {
        for (int copies = 1; copies <= 2; copies++)
        {
            Tap("copier-button");
            WaitSeconds(1.5f);
            Assert.Equal(1, Glass.Count);
            Assert.Equal(copies, Tray.Count);
        }
        Carry(Tray.Elements[1].GetComponent<Draggable>()!, 900, 720);
        Assert.Equal(1, Tray.Count);

        Tap("copier-lid-closed");
        Carry(Glass.Elements[0].GetComponent<Draggable>()!, 1000, 720);
        Tap("copier-button");
        WaitSeconds(1.5f);
        Assert.Equal(1, Tray.Count);
        Carry(Toy("teddy-bear"), Glass);
        Assert.Equal(0, Glass.Count);
    }

    [Fact]
    public void A_copy_of_a_sheet_that_is_just_growing_back_is_as_large_as_any()
    {
        Draggable sheet = Glass.Elements[0].GetComponent<Draggable>()!;
        sheet.DestroyMe();
        sheet.TryToRespawn(force: true);
        Part<Xerox>("Copier").CopyObject();
        WaitSeconds(2);
        Assert.Equal(Vector3.One, Tray.Elements[0].Transform.GetChild(0).LocalScale);
    }

    [Fact]
    public void A_spawner_that_makes_nothing_yet_leaves_the_last_copy_where_it_is()
    {
        Xerox copier = Part<Xerox>("Copier");
        copier.CopyObject();
        Draggable copy = Tray.Elements[0].GetComponent<Draggable>()!;
        copier.spawner!.spawnTimeLimit = 100; // seconds before it makes another
        Finger finger = Hold(copy, Here.Place.Point(900, 400));
        copier.CopyObject();
        Assert.DoesNotContain(copy.GetComponent<SocketHandlerBase>(), Tray.Elements);
        finger.Up();
    }
}
