using Framework.UI;

namespace Framework.Core;

/// <summary>Says which game of the family this is, and in which version.</summary>
public class GameInformations : DataAsset
{
    public const string RESOURCE_NAME = "GameInformations";
    public const string DEFAULT_CORE_APP = "talloway.home";

    private static GameInformations? _instance;

    public string AppGroup = ""; // the name of the family
    public string CoreApplicationIdentifier = DEFAULT_CORE_APP; // the game that keeps the saved world, in which all others play too
    public int GameId; // the number of this game in the family's catalogue
    public string Version = "";
    public long DateOfBuild; // as DateTime.ToBinary returns it
    public UITextureSelector? UITextures;

    /// <summary>What this game says about itself, or null if it has no such asset.</summary>
    public static GameInformations? Instance
    {
        get
        {
            if (_instance == null) _instance = Resources.Load<GameInformations>(RESOURCE_NAME); // also if it was destroyed
            if (_instance is null) Debug.Log("Can't find GameInformations.asset in Resources!!!");
            return _instance;
        }
    }

    public DateTime BuildDate => DateTime.FromBinary(DateOfBuild);

    /// <summary>Forgets the pictures of the popups, to free memory. Call this once the popups have taken them over.</summary>
    public void ReleaseTextures()
    {
        if (UITextures.OrNone()?.PopupTextures is not { } popups) return;
        popups.Background = null;
        popups.ButtonOk = null;
        popups.ButtonCancel = null;
    }

    [WhenGameEnds]
    private static void Reset() => _instance = null;
}
