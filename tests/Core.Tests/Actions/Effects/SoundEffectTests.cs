using Framework.Actions;

namespace Core.Tests;

/// <summary>
/// <see cref="ActionAudioControl"/> plays one sound. <see cref="ActionAudioControls"/> plays a list like a jukebox: each execute plays the
/// next song.
/// </summary>
public class SoundEffectTests : EffectTest
{
    [Fact]
    public void Play_stop_play_ends_once()
    {
        ActionAudioControl bell = AddSound(new() { clip = OneSecondSound });

        bell.Execute();
        bell.Revert();
        bell.Execute();
        WaitSeconds(2);
        Assert.Equal(["execute", "revert", "execute", "executed"], RaisedEvents);
        Assert.False(bell.isOn);
    }

    [Fact]
    public void An_inversed_sound_plays_on_revert_and_still_tells_of_its_end()
    {
        ActionAudioControl bell = AddSound(new() { clip = OneSecondSound, inversed = true });

        bell.Execute();
        Assert.False(bell.control.AudioController!.IsPlaying);
        bell.Revert();
        WaitSeconds(2);
        Assert.Equal(["execute", "revert", "executed"], RaisedEvents);
    }

    [Fact]
    public void A_fading_sound_that_is_off_is_not_heard_on_entering()
    {
        ActionAudioControl radio = AddSound(new() { clip = OneSecondSound, loop = true, fade = true });
        AudioController speaker = radio.control.AudioController!;
        Assert.False(speaker.IsPlaying);

        radio.Execute();
        radio.Revert();
        WaitSeconds(0.5f);
        Assert.True(speaker.IsPlaying);
        WaitSeconds(1);
        Assert.False(speaker.IsPlaying);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_radio_left_on_plays_when_the_child_comes_back(bool restart)
    {
        AddSound(new() { clip = OneSecondSound, loop = true }).Execute();
        WaitSeconds(2);
        SaveAndReload(restart);
        WaitSeconds(2);
        ActionAudioControl radio = Find<ActionAudioControl>();
        Assert.True(radio.isOn && radio.control.AudioController!.IsPlaying);
    }

    [Fact]
    public void A_radio_switched_on_where_nobody_has_seen_it_yet_is_heard_there_once_it_is_shown_and_in_no_other_room()
    {
        AddSound(new() { clip = OneSecondSound, loop = true }).GameObject.IsActiveSelf = false;
        LeaveAndComeBack();
        ActionAudioControl radio = Find<ActionAudioControl>();
        radio.Execute();
        Tick();
        Assert.False(IsAnythingHeard());
        radio.GameObject.IsActiveSelf = true;
        Tick(2);
        Assert.True(IsAnythingHeard());
        GoTo(World.Menu);
        Assert.False(IsAnythingHeard());

        static bool IsAnythingHeard() => FindAll<AudioSource>().Exists(source => source.IsPlaying);
    }

    [Fact]
    public void A_jukebox_plays_its_songs_in_order_each_at_its_volume()
    {
        ActionAudioControls jukebox = AddJukebox(Song("a", seconds: 1, volume: 0.5f), Song("b", seconds: 1), Song("c", seconds: 1));
        jukebox.autoPlayNext = true;

        jukebox.Execute();
        Assert.Equal(0.5f, jukebox.actionAudioControl.AudioController!.Volume);
        WaitSeconds(4);
        Assert.Equal(["a", "ended", "b", "ended", "c", "ended", "all ended"], RaisedEvents);
        Assert.Equal((0, false), (jukebox.audioModuleIndex, jukebox.isOn));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_skipped_song_does_not_cut_the_next_short(float duration)
    {
        ActionAudioControls jukebox = AddJukebox(Song("short", seconds: 1, duration: duration), Song("long", seconds: 3));

        jukebox.Execute();
        jukebox.Execute();
        WaitSeconds(2);
        Assert.Equal(["short", "long"], RaisedEvents);
    }

    [Fact]
    public void A_looping_song_repeats_for_its_duration()
    {
        ActionAudioControls jukebox = AddJukebox(Song("a", seconds: 1, duration: 2.5f));
        jukebox.audioClipModules[0].loop = true;

        jukebox.Execute();
        WaitSeconds(5);
        Assert.Equal(["a", "a", "a", "ended", "all ended"], RaisedEvents);
        Assert.False(jukebox.actionAudioControl.AudioController!.IsPlaying);
    }

    // The duration is the time in seconds after which the song counts as ended, or 0 for its own length.
    private static ActionAudioControls.AudioClipModule Song(string name, int seconds, float volume = 1, float duration = 0) =>
        new() { audioClip = Silence.Clip(name, seconds), volume = volume, duration = duration };

    private ActionAudioControl AddSound(ActionModuleAudioControl module)
    {
        ActionAudioControl sound = BuildProp<ActionAudioControl>(it => it.control = module);
        RecordEvents(module);
        return sound;
    }

    private ActionAudioControls AddJukebox(params ActionAudioControls.AudioClipModule[] songs)
    {
        ActionAudioControls jukebox = BuildProp<ActionAudioControls>(it => it.audioClipModules = songs);
        jukebox.actionAudioControl.AudioController!.OnSoundStart += speaker => RaisedEvents.Add(speaker.Source!.Clip!.Name);
        jukebox.OnExecuteNextEnded += () => RaisedEvents.Add("ended");
        jukebox.OnExecutedAllEnded += () => RaisedEvents.Add("all ended");
        return jukebox;
    }
}
