using static Content.Pictures.Bedroom;

namespace Content.Music;

/// <summary>A music box to carry about. A tap opens the lid, and a rabbit dances to a tune. The next tap shuts the box.</summary>
public static class MusicBoxes
{
    public static void AddMusicBox(this ToyHolder holder, float x)
    {
        Piece shut = null!;
        Toy box = holder.AddToy("Music box", Stuff.Wood, x, 0, look => shut = look.Put(MusicBoxClosed))
            .SoundsWhenTapped(Sounds.Door.LidOpen);
        Piece open = box.Look.AddGroup("Open").Layers(MusicBoxOpen);
        Piece dancer = open.Put(MusicBoxDancer, 0, -30);
        box.Refit();
        Switch playing = box.Root.AddSwitch().Hides(shut).Shows(open).Sways(dancer, degrees: 14)
            .Streams(Puff.Notes, 0, -80, perSecond: 1);
        box.Tapped.Flips(playing);

        DraggableActionAudioControl tune = box.Root.Add<DraggableActionAudioControl>();
        tune.triggerType = TriggerType.TapToggle;
        tune.control = new() { clip = Sounds.Music.MusicBox, loop = true };
        box.Root.BeforeComingBack()?.Does(tune.Revert);
    }
}
