using Framework.Actions;

namespace Framework.Custom;

/// <summary>A caterpillar that rises, sings a song with one part of its body after another, and sinks again.</summary>
[Saved]
public class CorvelleTwoCaterpillar : Prop
{
    private const char FIRST_NOTE = '1';

    public string[] Songs = []; // each digit is a note
    public int songIndex; // of the song for playSpecific
    public PlayStyle playStyle = PlayStyle.playInOrder;
    public ActionTransform CaterpillarTransform = null!;
    public ActionTransform[] NoteTransforms = []; // each reverts by itself

    private readonly List<int> notes = [];
    // The next note, and the next song for playInOrder.
    private int count;
    private int orderCount;
    private bool _isUp;

    public enum PlayStyle { playSpecific = 0, playRandom = 1, playInOrder = 2 }

    protected override void Start()
    {
        WhenExecuted(CaterpillarTransform.m_transform, Action_StartSong);
        WhenReverted(CaterpillarTransform.m_transform, HasSunk);
        foreach (ActionTransform note in NoteTransforms) WhenReverted(note.m_transform, Action_NextNote);

        // The room was left during a song.
        if (CaterpillarTransform.isOn) Action_EndSong();
    }

    /// <summary>It comes up to sing, unless it is up already.</summary>
    public void Rise()
    {
        if (_isUp) return;
        _isUp = true;
        CaterpillarTransform.Execute();
    }

    public void Action_StartSong()
    {
        if (notes.Count > 0) return;
        TransferSong();
        Action_NextNote();
    }

    public void Action_NextNote()
    {
        if (count >= notes.Count) Action_EndSong();
        else NoteTransforms[notes[count++]].Execute();
    }

    public void Action_EndSong()
    {
        _isUp = true;
        CaterpillarTransform.Revert();
        count = 0;
        notes.Clear();
    }

    public void TransferSong()
    {
        if (playStyle == PlayStyle.playSpecific) Song_PlaySpecific();
        else if (playStyle == PlayStyle.playRandom) Song_PlayRandom();
        else Song_PlayInOrder();
    }

    public void Song_PlaySpecific() => Queue(Songs.ElementAtOrDefault(songIndex));

    public void Song_PlayRandom() => Queue(Songs[Chance.Range(0, Songs.Length)]);

    public void Song_PlayInOrder()
    {
        if (orderCount >= Songs.Length) orderCount = 0;
        Queue(Songs[orderCount++]);
    }

    private void Queue(string? song)
    {
        foreach (char note in song ?? "") notes.Add(note - FIRST_NOTE);
    }

    private void HasSunk() => _isUp = false;
}
