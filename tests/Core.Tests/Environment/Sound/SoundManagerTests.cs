using static Framework.Core.SoundManager;

namespace Core.Tests;

/// <summary>
/// The <see cref="SoundManager"/> plays each sound with an <see cref="AudioController"/>, and uses that again for the same clip when it is
/// silent. The sound here lasts a second.
/// </summary>
public class SoundManagerTests : SoundTest
{
    private readonly Transform _toy = new GameObject("Toy").Transform;

    [Fact]
    public void Overlapping_sounds_are_all_heard_and_silent_controllers_are_used_again()
    {
        AudioController first = Manager.Play(BellSound)!;
        AudioController second = Manager.Play(BellSound)!;
        Assert.NotSame(first, second);
        Assert.True(first.IsPlaying && second.IsPlaying);
        Assert.Equal(("sound_bell", Runner.Transform, true),
            (first.GameObject.Name, first.Parent, first.GameObject.IsNeverSaved));

        WaitSeconds(1.1f);
        Assert.Same(first, Manager.Play(BellSound));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_controller_that_somebody_holds_is_never_handed_out_again(bool isLocked)
    {
        AudioController held = Manager.Allocate(BellSound, isLocked, is3D: false);
        AudioController shared = Manager.Get(BellSound)!;
        Assert.NotSame(held, shared);
        Assert.False(held.IsPlaying || shared.IsPlaying);

        Manager.LockAudio(BellSound);
        Assert.DoesNotContain(Manager.Get(BellSound), new[] { held, shared });
    }

    [Fact]
    public void A_loop_on_a_thing_comes_from_there_and_ends_with_it()
    {
        _toy.Position = new Vector3(4, 2, 0);
        AudioController sound = Manager.Play(BellSound, loop: true, is3D: true, target: _toy, distance: 3)!;
        AssertNear(_toy.Position, sound.Transform.Position);
        Assert.Equal((true, 3, 15, 2, 360), (sound.is3D, sound.MinDistance, sound.MaxDistance, sound.Rolloff, sound.Spread));

        Object.DestroyNow(_toy.GameObject);
        Assert.True(sound == null);
        Assert.True(Manager.Play(BellSound)!.IsPlaying);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_clip_is_still_heard_when_the_thing_that_last_played_it_is_hidden(bool onThatThing)
    {
        Manager.Play(BellSound, target: _toy);
        _toy.GameObject.IsActiveSelf = false;
        AudioController sound = Manager.Play(BellSound, target: onThatThing ? _toy : null)!;
        Assert.Equal((true, Runner.Transform), (sound.IsPlaying, sound.Parent));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_touch_is_heard_to_its_end_though_it_hides_or_destroys_what_was_touched(bool destroys)
    {
        AudioController sound = Manager.Play(BellSound, is3D: true, target: _toy)!;
        Vector3 there = _toy.Position = new Vector3(4, 2, 0);

        WaitSeconds(0.2f);
        if (destroys) Object.DestroyNow(_toy.GameObject);
        else _toy.GameObject.IsActiveSelf = false;
        WaitSeconds(0.7f);
        Assert.Equal((true, true), (sound.IsPlaying, sound.is3D));
        AssertNear(there, sound.Transform.Position);

        WaitSeconds(0.2f);
        Assert.False(sound.IsPlaying);
    }

    [Fact]
    public void A_controller_that_played_something_else_gets_its_own_clip_back()
    {
        Manager.Get(BellSound)!.Play(Silence.Clip("horn"));
        WaitSeconds(1.1f);
        Assert.Same(BellSound, Manager.Play(BellSound)!.Source!.Clip);
    }

    [Fact]
    public void A_loop_that_nobody_has_started_stays_silent_when_its_thing_is_shown_again()
    {
        AudioController sound = Manager.Play(BellSound)!;

        WaitSeconds(1.1f);
        Assert.Same(sound, Manager.Get(BellSound, loop: true, target: _toy)); // sets the sound up, and doesn't start it
        _toy.GameObject.IsActiveSelf = false;
        _toy.GameObject.IsActiveSelf = true;
        Assert.False(sound.IsPlaying);
    }

    [Theory]
    [InlineData(true, true, false)]
    [InlineData(true, false, true)]
    [InlineData(false, true, true)]
    public void Only_a_single_fade_overrides_the_delay(bool fadeIn, bool fadeOut, bool playsAtOnce) =>
        Assert.Equal(playsAtOnce, Manager.Play(BellSound, delay: 2, fadeIn: fadeIn, fadeOut: fadeOut)!.IsPlaying);

    [Fact]
    public void Tables_give_clip_and_volume_and_a_missing_entry_is_logged()
    {
        Manager.soundManagerData.dropSounds = [new() { type = DefaultDropSounds.Wood, clip = BellSound, volume = 0.8f }];
        Manager.soundManagerData.consumingSounds =
            [new() { type = DefaultConsumeSounds.Bite, clips = [Silence.Clip("crunch"), Silence.Clip("munch")] }];
        Assert.Equal(0.8f, Manager.Play(DefaultDropSounds.Wood)!.Volume);
        Assert.Equal(0.4f, Manager.Play(DefaultDropSounds.Wood, 0.5f)!.Volume);
        var bites = Enumerable.Range(0, 20).Select(_ => Manager.Play(DefaultConsumeSounds.Bite)!.Source!.Clip);
        Assert.Equal(2, bites.Distinct().Count());

        Assert.Null(Manager.Play(DefaultDropSounds.Glass));
        Assert.Null(Manager.Play(DefaultConsumeSounds.None));
        Assert.Equal(["Dropsound not found: Glass", "ConsumeSound not found: None"],
            Logged.Where(line => line.Kind == LogKind.Warning).Select(line => line.Message));
    }

    [Fact]
    public void Without_a_clip_nothing_plays()
    {
        Assert.Null(Manager.Play(clip: null));
        AudioController empty = Manager.Allocate(null, lockController: true, is3D: true, _toy);
        empty.FadeIn();
        Assert.Equal(("empty_sound", _toy, false), (empty.GameObject.Name, empty.Parent, empty.IsPlaying));
    }

    [Fact]
    public void What_goes_with_its_room_is_not_heard_in_the_next()
    {
        World.Home.Scenery = () => new GameObject("Parrot").AddComponent<Farewell>().Call = BellSound;
        LeaveAndComeBack();
        GoTo(World.Outside);
        Assert.DoesNotContain(FindAll<AudioSource>(), source => source.IsPlaying);
    }

    [Fact]
    public void Only_what_comes_from_no_place_is_heard_until_the_next_room()
    {
        World.Home.Scenery = () => new GameObject("Door");

        LeaveAndComeBack();
        GameObject door = FindAll<Transform>().Single(part => part.Name == "Door").GameObject;
        // A 3D sound comes from the door, any other from nowhere in particular.
        AudioController creak = Manager.Play(Silence.Clip("creak", seconds: 60), is3D: true, target: door.Transform)!;
        AudioController whoosh = Manager.Play(Silence.Clip("whoosh", seconds: 60), target: door.Transform)!;
        GoTo(World.Outside);
        Assert.Equal((false, true), (creak.IsPlaying, whoosh.IsPlaying));
    }

    [Fact]
    public void After_a_reload_the_new_manager_plays()
    {
        SoundManager old = Manager;

        Runner.ReloadGame();
        Tick(4);
        Assert.True(old == null);
        Assert.True(Manager.Play(BellSound)!.IsPlaying);
    }

    // Plays a sound when its object is destroyed.
    private sealed class Farewell : Behaviour
    {
        public AudioClip? Call { get; set; }

        protected override void WhenDestroyed() => Manager.Play(Call, is3D: true, target: Transform);
    }
}
