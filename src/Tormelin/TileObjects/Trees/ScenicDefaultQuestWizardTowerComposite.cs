/*
 * Takes its tree from the base class, adding a message key.
 */
namespace Tormelin;

public sealed class ScenicDefaultQuestWizardTowerComposite()
    : ScenicQuestPlaceCompositeBase("ui_popup_tileobject_quest_text_wizward_tower01_level2");
