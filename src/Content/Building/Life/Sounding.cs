namespace Content;

/// <summary>Plays sounds at a moment, or while a switch is on.</summary>
public static class Sounding
{
    extension(Moment moment)
    {
        /// <summary>Plays a sound at the moment's owner.</summary>
        public Moment Sounds(SoundAsset sound, float volume = 1) => moment.Sounds(sound, volume, isAtOwner: true);

        /// <summary>
        /// Plays the sound of going to another place. It has no position, so that it is still heard while the child leaves.
        /// </summary>
        public Moment PlaysTravelSound()
        {
            SoundAsset travel = Content.Sounds.Ui.Travel; // in this class, "Sounds" alone is the method
            return moment.Sounds(travel, volume: 1, isAtOwner: false);
        }

        /// <summary>
        /// Plays the next of these sounds each time: the notes of a tune, or the phrases of a robot. After the last comes the first.
        /// </summary>
        public Moment PlaysNextSound(params SoundAsset[] sounds)
        {
            // Each list of sounds needs a speaker of its own, which remembers the sound that it has played last.
            DataHolderAudio speaker = moment.Owner.AddGroup("Sounds").Add<DataHolderAudio>();
            speaker.values = [.. sounds.Clips()];
            speaker.currentIndex = -1; // so that the next is the first
            moment.Event.WireCall(() => speaker.PlayNext(volume: 1, is3D: true, lockIt: false));
            return moment;
        }

        /// <summary>
        /// Plays the next of these tunes each time, and stops the one before. Unlike a short sound, a tune also stops when the child leaves
        /// the room, or the toy that plays it is thrown away.
        /// </summary>
        public Moment PlaysNextTune(params SoundAsset[] tunes)
        {
            ActionAudioControls player = moment.Owner.AddTunePlayer(tunes);
            moment.Owner.BeforeSave().Does(player.Revert);
            moment.Owner.BeforeComingBack()?.Does(player.Revert); // only toys come back
            return moment.Does(player.Execute);
        }

        /// <param name="isAtOwner">Whether the sound comes from where the owner is. If not, it is as loud everywhere.</param>
        private Moment Sounds(SoundAsset sound, float volume, bool isAtOwner)
        {
            DataHolderAudio speaker = moment.Owner.GetOrAdd<DataHolderAudio>();
            AudioClip clip = sound.Value;
            moment.Event.WireCall(() => speaker.PlayAudio(clip, volume, isAtOwner, lockIt: false));
            return moment;
        }
    }

    extension(Switch state)
    {
        /// <summary>Plays a hum or a tune over and over.</summary>
        public Switch Loops(SoundAsset sound, float volume = 1)
        {
            ActionAudioControl player = state.Owner.AddSoundPlayer(sound);
            player.control.volume = volume;
            player.control.loop = true;
            return state.Runs(player);
        }

        /// <summary>
        /// Plays these tunes one after another, over and over. Whenever the switch goes on again, it begins with the next tune.
        /// </summary>
        public Switch PlaysTunes(params SoundAsset[] tunes)
        {
            ActionAudioControls player = state.Owner.AddTunePlayer(tunes);
            player.autoPlayNext = true;
            player.ExecutedAllEnd.Wire(player.Execute);
            return state.Runs(player);
        }
    }

    /// <summary>Adds an action that plays a sound, for a component that starts and stops it.</summary>
    public static ActionAudioControl AddSoundPlayer(this Piece piece, SoundAsset sound)
    {
        ActionAudioControl player = piece.Add<ActionAudioControl>();
        player.control.clip = sound;
        player.control.loop = sound.Recipe.Loops;
        return player;
    }

    private static ActionAudioControls AddTunePlayer(this Piece piece, SoundAsset[] tunes)
    {
        ActionAudioControls player = piece.Add<ActionAudioControls>();
        player.audioClipModules = Array.ConvertAll(tunes, tune =>
            new ActionAudioControls.AudioClipModule { audioClip = tune, volume = 1 });
        return player;
    }
}
