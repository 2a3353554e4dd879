/*
 * Looks up a portrait by ID and State in the CharacterManager and puts it on Image, on WorldSprite
 * or on both. SetCharacter marks the view dirty and refreshes at once, and injection refreshes
 * too. A refresh clears the dirty flag whatever it finds, so ID or State set directly after that
 * shows only when SetCharacter runs.
 */
using Engine.Drawing;
using Engine.Ui;

namespace Game.Characters;

/// <summary>Shows somebody's portrait, on the canvas or on the map.</summary>
public sealed class CharacterView : Component
{
    private CharacterManager? _characterManager;
    private bool _dirty = true;

    public enum CharacterStatus
    {
        Nope = 0,
        Loading = 1,
        Success = 2,
        Fail = 3,
    }

    public string ID { get; set; } = "";

    public string State { get; set; } = "";

    /// <summary>Whether the image takes on the size of the portrait, instead of fitting it in.</summary>
    public bool SetNativeSize { get; set; }

    public Image? Image { get; set; }

    public SpriteRenderer? WorldSprite { get; set; }

    /// <summary>Told once, when the portrait is there or can't be found.</summary>
    public Action? OnLoad { get; set; }

    public CharacterStatus Status { get; private set; }

    /// <summary>
    /// True for Nope as well, so also before the first refresh.
    /// </summary>
    public bool IsDone => Status != CharacterStatus.Loading;

    public bool IsSuccess => Status == CharacterStatus.Success;

    public void SetCharacter(string id, string state)
    {
        (ID, State) = (id, state);
        _dirty = true;
        Refresh();
    }

    public void Refresh()
    {
        if (!_dirty)
        {
            return;
        }

        _dirty = false;
        // Without a manager, an ID or a State there is no lookup, and the null makes the status
        // Fail.
        var picture = _characterManager is null || string.IsNullOrEmpty(ID) || string.IsNullOrEmpty(State)
            ? null
            : _characterManager.Get(ID, State);
        Status = picture is null ? CharacterStatus.Fail : CharacterStatus.Success;
        Show(picture);
        // OnLoad is emptied before the call, so the callback may set a new one or call
        // SetCharacter without being told twice.
        var onLoad = OnLoad;
        OnLoad = null;
        onLoad?.Invoke();
    }

    private void Show(Picture? picture)
    {
        if (Image is not null)
        {
            Image.Picture = picture;
            Image.KeepsAspect = true;
            // Without a portrait the image is switched off.
            Image.IsEnabled = picture is not null;
            if (SetNativeSize)
            {
                Image.SetNativeSize();
            }
        }

        if (WorldSprite is not null)
        {
            WorldSprite.Picture = picture;
        }
    }

    [Inject]
    private void OnInject(CharacterManager characterManager)
    {
        _characterManager = characterManager;
        Refresh();
    }
}
