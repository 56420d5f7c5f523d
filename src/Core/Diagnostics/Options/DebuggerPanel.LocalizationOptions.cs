using System.ComponentModel;
using LanguageLocalization;

namespace Framework.Diagnostics;

public partial class DebuggerPanel
{
    /// <summary>Lets developers choose the game's language. The property is a line in the console, which finds it by reflection.</summary>
    public class LocalizationOptions
    {
        private Language _targetLanguage;

        /// <summary>
        /// The language that was chosen here. Reading this property also makes the game speak it. The console reads it twice a second while
        /// it is open.
        /// </summary>
        [Category("Target Language")]
        public Language TargetLanguage
        {
            get
            {
                Localization.Instance?.TrySelectLanguage(_targetLanguage);
                return _targetLanguage;
            }
            set => _targetLanguage = value;
        }
    }
}
