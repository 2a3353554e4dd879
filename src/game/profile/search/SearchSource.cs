/*
 * Plain strings that name the screen a player searches from, meant for the source argument of
 * ISearchTracker.TrackSearch. That parameter takes any string, so the compiler won't catch a
 * misspelt one. As constants they are copied into the assemblies that use them, which must be
 * rebuilt when a value changes.
 */
namespace Game.Search;

/// <summary>The screens from which a search can start.</summary>
public static class SearchSource
{
    public const string STORAGE_TOOLTIP = "storage_tooltip";
    public const string ITEM_TOOLTIP = "item_tooltip";
    public const string UPGRADE_BUILDING = "upgrade_building";
    public const string LOOTBOX_WORKSHOP = "lootbox_workshop";
    public const string ITEMS_WORKSHOP = "items_workshop";
    public const string HARVESTABLE_TOOLTIP = "harvestable_tooltip";
    public const string JOURNAL = "journal";
    public const string ITEM_INFO_POPUP_MERGE = "item_info_popup_merge";
    public const string ITEM_INFO_POPUP_ORDERS = "item_info_popup_orders";
    public const string ORDER_BOARD = "order_board";
    public const string QUEST_TOOLTIP = "quest_tooltip";
    public const string QUEST_WIDGET = "quest_widget";
    public const string MERGE_QUEST_WIDGET = "merge_quest_widget";
    public const string ENTITY_INTERACTION = "entity_interaction";
}
