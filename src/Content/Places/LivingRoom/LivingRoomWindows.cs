using Content.Animals;
using Content.Plants;
using static Content.Pictures.LivingRoom;

namespace Content;

/// <summary>
/// The two windows of the living room with their curtains and what stands on their sills, and the framed pictures on the wall.
/// </summary>
internal static class LivingRoomWindows
{
    private const float LEFT_WINDOW_X = 1290;
    private const float RIGHT_WINDOW_X = 2300;
    private const float SILL_Y = 296; // the pivot of a window is the middle of its sill

    public static void AddWindowViews(this Backdrop scenery)
    {
        scenery.AddWindowView(Pictures.Views.Hills, LEFT_WINDOW_X, SILL_Y);
        scenery.AddWindowView(Pictures.Views.Hills, RIGHT_WINDOW_X, SILL_Y);
    }

    public static void AddWindows(this Stage room)
    {
        Surface leftSill = room.AddWindow("Left window", LEFT_WINDOW_X);
        leftSill.AddToy(Flowers.PottedPlant, 76);
        leftSill.AddPet(Species.Bird, 4);

        Surface rightSill = room.AddWindow("Right window", RIGHT_WINDOW_X, areCurtainsDrawn: true);
        rightSill.AddToy(TulipPot, Stuff.Plant, 24);
    }

    public static void AddPictures(this Stage room)
    {
        room.AddPicture("Boat picture", 1682, 132, FrameCoral, PictureBoat, PictureCat, PictureBalloon).Sounds(Sounds.House.Page);
        room.AddPicture("Balloon picture", 1838, 132, FrameWood, PictureBalloon, PictureBoat, PictureCat)
            .Sounds(Sounds.House.Page);
        room.AddPicture("Cat picture", 2890, 200, FramePurple, PictureCat).Sounds(Sounds.Animal.Cat).Puffs(Puff.Hearts, 0, 50);
    }

    /// <summary>Adds a window with a pair of curtains, which a finger draws by the cloth or by the rod.</summary>
    /// <returns>The sill, for things.</returns>
    private static Surface AddWindow(this Stage room, string name, float x, bool areCurtainsDrawn = false)
    {
        Piece window = room.AddGroup(name, x, SILL_Y).WithWindowFrame(WindowFrame);
        Surface sill = window.AddShelf(left: -150, right: 150, y: -2);
        Piece rod = window.Put(CurtainRod);
        window.AddCurtains([CurtainLeftOpen, CurtainRightOpen], [CurtainLeftHalf, CurtainRightHalf], areCurtainsDrawn).PulledBy(rod);
        return sill;
    }

    /// <summary>
    /// Adds a framed picture on the wall. At a touch it swings, and changes to the next of its pictures if it has several.
    /// </summary>
    /// <returns>The moment when it is touched.</returns>
    private static Moment AddPicture(this Stage room, string name, float x, float y, Picture frame, params Picture[] pictures)
    {
        Piece hanging = room.AddGroup(name, x, y);
        Piece canvas = hanging.Put(pictures[0]);
        Moment touched = hanging.Layers(frame).Pressed().Swings();
        return pictures.Length > 1 ? touched.Cycles(canvas, pictures) : touched;
    }
}
