namespace Framework.Core;

/// <summary>
/// The last score in one of the toy phone's small games. It need not be the highest. The names say otherwise, but they are part of the save
/// format.
/// </summary>
public class PhoneMiniGameHighscoresInfo(string taskId, int highscore)
{
    public string taskId = taskId; // of the phone task that starts the small game
    public int highscore = highscore;

    // For reading a file, whose values replace these.
    public PhoneMiniGameHighscoresInfo() : this("", 0) { }
}
