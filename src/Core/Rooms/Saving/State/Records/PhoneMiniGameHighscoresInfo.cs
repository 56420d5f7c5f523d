namespace Framework.Core;

/// <summary>The score kept for one game of the phone.</summary>
public class PhoneMiniGameHighscoresInfo(string taskId, int highscore)
{
    public string taskId = taskId;
    public int highscore = highscore;

    public PhoneMiniGameHighscoresInfo() : this("", 0) { }
}
