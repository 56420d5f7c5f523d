using static Content.Pictures.Bedroom;

namespace Content.Music;

/// <summary>A music box to carry about. A tap opens the lid, and a rabbit dances to a tune. The next tap shuts the box.</summary>
public static class MusicBoxes
{
    /// <summary>Adds the music box, which is shut.</summary>
    public static void AddMusicBox(this ToyHolder holder, float x)
    {
        Toy box = holder.AddToy("Music box", Stuff.Wood, x, y: 0, look => look.Put(MusicBoxClosed));
        box.SoundsWhenTapped(Sounds.Door.LidOpen);
        Piece shut = box.FirstPicture;
        Piece open = box.Look.AddGroup("Open").Layers(MusicBoxOpen);
        Piece dancer = open.Put(MusicBoxDancer, 0, -30);
        box.Refit(); // the open box is higher than the shut one
        Switch playing = box.Root.AddSwitch().Hides(shut).Shows(open).Sways(dancer, degrees: 14)
            .Streams(Puff.Notes, 0, -80, perSecond: 1);
        box.Tapped.Flips(playing);

        // Each tap also starts or stops the tune. Both begin with a shut and silent box, and so stay together.
        DraggableActionAudioControl tune = box.Root.Add<DraggableActionAudioControl>();
        tune.triggerType = TriggerType.TapToggle;
        tune.control = new() { clip = Sounds.Music.MusicBox, loop = true };
        box.Root.BeforeComingBack()!.Does(tune.Revert); // the box comes back shut
    }
}
