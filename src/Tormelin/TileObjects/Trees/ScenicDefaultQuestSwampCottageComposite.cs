/*
 * Reuses the quest place tree and supplies just its message key.
 */
namespace Tormelin;

public sealed class ScenicDefaultQuestSwampCottageComposite()
    : ScenicQuestPlaceCompositeBase("ui_popup_tileobject_quest_text_swamp_cottage_level2");
