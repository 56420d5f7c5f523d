using Framework.Extensions;

namespace Framework.Custom;

/// <summary>Hides people from the strip of people, the menu from which a child can fetch anybody, or shows them there again.</summary>
[Saved]
public class CharacterMenuHandler : Behaviour
{
    public void ShowCharacterInMenu(CharacterController character, bool isShown) => character.showInMenu = isShown;
}
