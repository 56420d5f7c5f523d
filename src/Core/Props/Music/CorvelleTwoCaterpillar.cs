using Framework.Actions;

namespace Framework.Custom;

/// <summary>
/// A caterpillar that rises out of a flower, sings a song, and sinks again. Each part of its body sings a note of its own.
/// </summary>
[Saved]
public class CorvelleTwoCaterpillar : Prop
{
    private const char FIRST_NOTE = '1';

    public string[] Songs = []; // each character is a note: 1 for the first of NoteTransforms
    public int songIndex; // which song is sung with PlayStyle.playSpecific
    public PlayStyle playStyle = PlayStyle.playInOrder;
    public ActionTransform CaterpillarTransform = null!; // raises the caterpillar, and lowers it when it is reverted
    public ActionTransform[] NoteTransforms = []; // each sings a note, and reverts by itself when the note is over

    private readonly List<int> _notes = []; // the song that is sung now, as indexes in NoteTransforms; empty if there is none
    private int _nextNote; // the index in _notes
    private int _nextSong; // for PlayStyle.playInOrder
    private bool _isOutOfFlower; // also while the caterpillar rises or sinks

    public enum PlayStyle { playSpecific = 0, playRandom = 1, playInOrder = 2 }

    protected override void Start()
    {
        WhenExecuted(CaterpillarTransform.m_transform, Action_StartSong);
        WhenReverted(CaterpillarTransform.m_transform, () => _isOutOfFlower = false);
        foreach (ActionTransform note in NoteTransforms) WhenReverted(note.m_transform, Action_NextNote); // when this note is over

        bool wasLeftDuringSong = CaterpillarTransform.isOn;
        if (wasLeftDuringSong) Action_EndSong();
    }

    /// <summary>Makes the caterpillar come up and sing, if it is in its flower.</summary>
    public void Rise()
    {
        if (_isOutOfFlower) return;
        _isOutOfFlower = true;
        CaterpillarTransform.Execute();
    }

    /// <summary>Begins a song, unless one is sung already.</summary>
    public void Action_StartSong()
    {
        if (_notes.Count > 0) return;
        TransferSong();
        Action_NextNote();
    }

    /// <summary>Sings the next note, or ends the song after its last one.</summary>
    public void Action_NextNote()
    {
        if (_nextNote >= _notes.Count)
        {
            Action_EndSong();
            return;
        }
        int note = _notes[_nextNote];
        _nextNote++;
        NoteTransforms[note].Execute();
    }

    /// <summary>Ends the song, and makes the caterpillar sink.</summary>
    public void Action_EndSong()
    {
        _isOutOfFlower = true; // not known yet if the room was left during a song
        CaterpillarTransform.Revert();
        _nextNote = 0;
        _notes.Clear();
    }

    /// <summary>Chooses the song to be sung now. There must be none.</summary>
    public void TransferSong()
    {
        if (playStyle == PlayStyle.playSpecific) Song_PlaySpecific();
        else if (playStyle == PlayStyle.playRandom) Song_PlayRandom();
        else Song_PlayInOrder();
    }

    public void Song_PlaySpecific() => AddNotes(Songs.ElementAtOrDefault(songIndex));

    public void Song_PlayRandom() => AddNotes(Songs[Chance.Range(0, Songs.Length)]);

    public void Song_PlayInOrder()
    {
        if (_nextSong >= Songs.Length) _nextSong = 0;
        AddNotes(Songs[_nextSong]);
        _nextSong++;
    }

    /// <param name="song">One of <see cref="Songs"/>.</param>
    private void AddNotes(string? song)
    {
        foreach (char note in song ?? "") _notes.Add(note - FIRST_NOTE);
    }
}
