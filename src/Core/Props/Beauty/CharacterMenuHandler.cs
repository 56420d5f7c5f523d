using Framework.Extensions;

namespace Framework.Custom;

/// <summary>For wiring: takes somebody out of the strip of people, or lets them be found there again.</summary>
[Saved]
public class CharacterMenuHandler : Behaviour
{
    public void ShowCharacterInMenu(CharacterController character, bool isShown) => character.showInMenu = isShown;
}
