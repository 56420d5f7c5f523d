using Framework.UI;

namespace Framework.Core;

/// <summary>Tells which app of the family this is.</summary>
public class GameInformations : DataAsset
{
    public const string RESOURCE_NAME = "GameInformations";
    public const string DEFAULT_CORE_APP = "talloway.home";

    private static GameInformations? _instance;

    public string AppGroup = "";
    public string CoreApplicationIdentifier = DEFAULT_CORE_APP;
    public int GameId; // in the family's catalogue of games
    public string Version = "";
    public long DateOfBuild; // as DateTime.ToBinary gives it
    public UITextureSelector? UITextures;

    /// <summary>The asset of this app; none if it has not got one.</summary>
    public static GameInformations? Instance
    {
        get
        {
            if (_instance == null) _instance = Resources.Load<GameInformations>(RESOURCE_NAME);
            if (_instance is null) Debug.Log("Can't find GameInformations.asset in Resources!!!");
            return _instance;
        }
    }

    public DateTime BuildDate => DateTime.FromBinary(DateOfBuild);

    /// <summary>Lets go of the popups' pictures, so that they can be unloaded.</summary>
    public void ReleaseTextures()
    {
        if (UITextures.OrNone()?.PopupTextures is { } popups) popups.Background = popups.ButtonOk = popups.ButtonCancel = null;
    }

    [WhenGameEnds]
    private static void Reset() => _instance = null;
}
