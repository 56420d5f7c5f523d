using static Content.Pictures.Studio;

namespace Content.Art;

/// <summary>
/// A large camera on a stand. A press of its button photographs the people in front of it. The photograph appears on the blank photo in its
/// tray. The child can take the photo away, and soon there is a new blank one.
/// </summary>
public static class InstantCameras
{
    public static void AddInstantCamera(this Stage room, float x, float y)
    {
        Piece camera = room.AddFurniture("Instant camera", x, y, shadowRadius: 70).Layers(PhotoCameraTray);
        ConstantSimpleSpawner tray = camera.AddRefillingSpot(-152, -44, Papers.Photo); // always has a blank photo again
        camera.Put(PhotoCameraBody).WobblesWhenPressed(Sounds.Tap.Plop);

        PhotoCamera lens = camera.Add<PhotoCamera>(); // takes the photographs
        lens.imagePool = tray.Transform; // where the blank photo lies
        lens.zoom = 0.4f; // the height of what is photographed, as a share of the screen's height
        lens.quality = 2; // twice as many pixels across and upwards as the photo shows
        lens.pictureOffset = Board.Offset(0, -54); // from the camera's foot up to the middle of what is photographed
        Piece flash = camera.AddGroup("Flash", -60, -274).Glowing().Layers(PhotoFlash);
        camera.AddButton(PhotoCameraButton, PhotoCameraButtonPressed, -50, -308).Does(lens.CaptureImage)
            .ShowsBriefly(flash, seconds: 0.25f).Sounds(Sounds.House.Camera);
    }
}
