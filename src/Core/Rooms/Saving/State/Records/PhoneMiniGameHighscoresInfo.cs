namespace Framework.Core;

/// <summary>The last score in one of the toy phone's small games. In spite of its name, it need not be the highest.</summary>
public class PhoneMiniGameHighscoresInfo(string taskId, int highscore)
{
    public string taskId = taskId;
    public int highscore = highscore;

    public PhoneMiniGameHighscoresInfo() : this("", 0) { }
}
