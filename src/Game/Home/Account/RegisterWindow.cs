namespace Game;

/// <summary>Asks for a new name and, twice, for a password. What was typed stays here, as in <see cref="LoginWindow"/>.</summary>
public sealed class RegisterWindow : UIWindowBase
{
    public InputField InputName = null!, InputPW = null!, InputPW2 = null!;

    private Action? callBack;

    public void InitData(Action? callBack) => this.callBack = callBack;

    public override void OnClose() => InputName.Value = InputPW.Value = InputPW2.Value = "";

    public void OnClickRegisterBtn()
    {
        if (InputName.Value == "") UIManager.ShowTipsFloat("txt_Login_username_desc");
        else if (InputPW.Value == "" || InputPW2.Value == "") UIManager.ShowTipsFloat("txt_Login_pw_desc");
        else if (InputPW.Value != InputPW2.Value) UIManager.ShowTipsFloat("txt_register_error_pw");
        else
        {
            OnClickClose();
            callBack?.Invoke();
        }
    }

    public void OnClickCloseBtn()
    {
        OnClickClose();
        UIManager.OpenUIWindow<LoginWindow>()?.InitData(callBack);
    }
}
