namespace Content;

/// <summary>What is heard at a moment, or while something is on.</summary>
public static class Sounding
{
    extension(Moment moment)
    {
        public Moment Sounds(SoundAsset sound, float volume = 1) => moment.Sounds(sound, volume, comesFromThere: true);

        /// <summary>What is heard at every way on. It comes from no place, and so goes along with the child.</summary>
        public Moment Whooshes() => moment.Sounds(Content.Sounds.Ui.Travel, volume: 1, comesFromThere: false);

        /// <summary>Plays the next of these each time, round and round: the keys of a tune, the phrases of a robot.</summary>
        public Moment SoundsInTurn(params SoundAsset[] sounds)
        {
            DataHolderAudio speaker = moment.Owner.Thing("Sounds").Add<DataHolderAudio>();
            speaker.values = [.. sounds.Clips()];
            speaker.currentIndex = -1;
            moment.Event.WireCall(() => speaker.PlayNext(1, is3D: true, lockIt: false));
            return moment;
        }

        /// <summary>Plays the next tune each time, and stops the one before. No visit begins with the rest of it.</summary>
        public Moment Plays(params SoundAsset[] tunes)
        {
            ActionAudioControls jukebox = moment.Owner.Jukebox(tunes);
            moment.Owner.BeforeSave().Does(jukebox.Revert);
            moment.Owner.LaidOutAnew()?.Does(jukebox.Revert);
            return moment.Does(jukebox.Execute);
        }

        private Moment Sounds(SoundAsset sound, float volume, bool comesFromThere)
        {
            DataHolderAudio speaker = moment.Owner.Own<DataHolderAudio>();
            AudioClip clip = sound.Value;
            moment.Event.WireCall(() => speaker.PlayAudio(clip, volume, comesFromThere, lockIt: false));
            return moment;
        }
    }

    extension(Switch state)
    {
        /// <summary>A hum or a tune, over and over.</summary>
        public Switch Loops(SoundAsset sound, float volume = 1)
        {
            ActionAudioControl player = state.Owner.Player(sound);
            player.control.volume = volume;
            player.control.loop = true;
            return state.Runs(player);
        }

        /// <summary>One tune after another, round and round. Each time that it is turned on, the next comes first.</summary>
        public Switch Plays(params SoundAsset[] tunes)
        {
            ActionAudioControls jukebox = state.Owner.Jukebox(tunes);
            jukebox.autoPlayNext = true;
            jukebox.ExecutedAllEnd.Wire(jukebox.Execute);
            return state.Runs(jukebox);
        }
    }

    /// <summary>Adds what plays one sound, for a component that starts and stops it.</summary>
    public static ActionAudioControl Player(this Piece piece, SoundAsset sound)
    {
        ActionAudioControl player = piece.Add<ActionAudioControl>();
        player.control.clip = sound;
        player.control.loop = sound.Recipe.Loops;
        return player;
    }

    private static ActionAudioControls Jukebox(this Piece piece, SoundAsset[] tunes)
    {
        ActionAudioControls jukebox = piece.Add<ActionAudioControls>();
        jukebox.audioClipModules = Array.ConvertAll(tunes, tune =>
            new ActionAudioControls.AudioClipModule { audioClip = tune, volume = 1 });
        return jukebox;
    }
}
